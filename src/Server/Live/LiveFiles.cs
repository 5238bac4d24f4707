using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Stage.Storage;

namespace Server.Live;

/// <summary>Hands out the parties, pop-ups and reminders that ship with the game. Those that recur get the year that was asked for.</summary>
internal static class LiveFiles
{
    private const string Year = "{year}";

    // The names come from the list of shipped files, so none leads elsewhere.
    public static void Map(WebApplication app, ServerOptions options) => app.MapGet("/live/{kind}/{year:int:range(2000,9998)}/{name}", (HttpContext context, string kind, int year, string name) =>
    {
        if (Resources.Text($"live/{kind}/{name}") is not { } text)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }
        context.Response.ContentType = "application/json";
        return context.Response.Body.WriteAsync(Encoding.UTF8.GetBytes(text.Replace(Year, year.ToString()))).AsTask();
    });
}
