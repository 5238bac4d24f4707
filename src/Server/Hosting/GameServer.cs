using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>
/// The services that players share: songs and their files, remote settings, pictures. The game runs one inside its own process;
/// a household or a club runs one for all of its machines.
/// </summary>
/// <remarks>
/// A service is a folder with one Map(...) that adds its addresses below; it is named in <see cref="Services"/>. It believes nothing
/// that a client says about sizes, owners and scores, and binds every value that reaches the database.
/// </remarks>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>Nothing that a client may send is larger, unless a service says so.</summary>
    private const int LargestRequest = 256 * 1024;

    private readonly WebApplication app;

    private GameServer(WebApplication app) => this.app = app;

    /// <summary>Where it is reached, with a slash at the end.</summary>
    public string Address => app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First()
        .Replace("0.0.0.0", Dns.GetHostName()) + "/";

    /// <summary>Every service, in the order in which it is added.</summary>
    private static readonly Action<WebApplication, ServerOptions>[] Services =
    [
        Remote.RemoteSettings.Map,
        Content.ContentService.Map,
        Pictures.PictureHost.Map,
        Live.LiveFiles.Map,
        Accounts.AccountService.Map,
        Accounts.AccountLinks.Map,
        Rankings.RankingService.Map,
        Challenges.ChallengeService.Map,
        Rankings.RegionalRankings.Map,
        Saves.SaveService.Map,
        Saves.SharedFiles.Map,
        Letters.LetterService.Map,
        Seasons.SeasonService.Map,
        Tournaments.TournamentService.Map,
        Battles.BattleService.Map,
    ];

    public static async Task<GameServer> StartAsync(ServerOptions options)
    {
        Directory.CreateDirectory(options.Data);
        Store.Check(options.Data);
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = options.Data });
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LargestRequest;
            kestrel.Listen(options.IsOpen ? IPAddress.Any : IPAddress.Loopback, options.Port);
        });
        builder.Services.AddRoutingCore();
        if (options.IsQuiet) builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        else builder.Logging.AddSimpleConsole().SetMinimumLevel(LogLevel.Warning);

        var app = builder.Build();
        try
        {
            foreach (var map in Services) map(app, options);
            await app.StartAsync().ConfigureAwait(false);
            return new GameServer(app);
        }
        catch
        {
            await app.DisposeAsync().ConfigureAwait(false);
            throw;
        }
    }

    public Task UntilStopped() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.StopAsync().ConfigureAwait(false);
        await app.DisposeAsync().ConfigureAwait(false);
    }

    /// <summary>Leaves Ctrl+C and the like to the program around the server.</summary>
    private sealed class OwnersLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
