using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Server.Accounts;

namespace Server;

/// <summary>Functions that the game calls by name, with an object of parameters: POST functions/NAME. Every answer is {code, error, result}; code 0 is a success.</summary>
internal static class CloudFunctions
{
    /// <summary>The ticket of the account that calls.</summary>
    public const string TokenHeader = "X-Account-Token";

    public const int NotUnderstood = 400, NotSignedIn = 401, Refused = 403, TooMany = 429;

    public static Refusal Stranger { get; } = new(NotSignedIn, "Sign in first");

    /// <param name="answer">Told who calls, null for a player without an account. A <see cref="Refusal"/> is an answer too.</param>
    /// <param name="largest">The most bytes that the parameters may take, where they take more than usual.</param>
    public static void MapFunction<T>(this WebApplication app, string name, AccountBook accounts, Func<Account?, T, object> answer, long? largest = null) where T : class =>
        app.MapFunction<T>(name, accounts, (_, caller, asked) => Task.FromResult(answer(caller, asked)), largest);

    /// <summary>The same for functions that take their time, or want to know where a call comes from.</summary>
    public static void MapFunction<T>(this WebApplication app, string name, AccountBook accounts, Func<HttpContext, Account?, T, Task<object>> answer, long? largest = null) where T : class =>
        app.MapPost("/functions/" + name, async context =>
        {
            if (largest != null) context.Features.Get<IHttpMaxRequestBodySizeFeature>()!.MaxRequestBodySize = largest;
            var result = await context.Read<T>().ConfigureAwait(false) is { } asked
                ? await answer(context, accounts.Of(context.Request.Headers[TokenHeader]), asked).ConfigureAwait(false)
                : new Refusal(NotUnderstood, "The parameters make no sense");
            await (result is Refusal refusal
                ? context.Reply(new { code = refusal.Code, error = refusal.Why })
                : context.Reply(new { code = 0, result })).ConfigureAwait(false);
        });

    /// <summary>The same for functions that only somebody with an account may call.</summary>
    public static void MapOwnFunction<T>(this WebApplication app, string name, AccountBook accounts, Func<Account, T, object> answer, long? largest = null) where T : class =>
        app.MapFunction<T>(name, accounts, (caller, asked) => caller == null ? Stranger : answer(caller, asked), largest);
}
