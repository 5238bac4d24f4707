using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Stage.Storage;

namespace Server.Pictures;

/// <summary>Hands out the shipped pictures by their names, such as "covers/canon-in-d".</summary>
internal static class PictureHost
{
    private static readonly Dictionary<string, string> kinds = new() { [".svg"] = "image/svg+xml", [".png"] = "image/png", [".webp"] = "image/webp", [".jpg"] = "image/jpeg" };

    // The names come from the list of shipped files, so none leads elsewhere.
    public static void Map(WebApplication app, ServerOptions options) => app.MapGet("/pictures/{**name}", (HttpContext context, string name) =>
    {
        if (Resources.PathOf("art/" + name) is not { } file || !kinds.TryGetValue(Path.GetExtension(file), out var kind))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }
        context.Response.ContentType = kind;
        return context.Response.SendFileAsync(file, context.RequestAborted);
    });
}
