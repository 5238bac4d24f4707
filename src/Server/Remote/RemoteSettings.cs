using Microsoft.AspNetCore.Builder;
using Stage.Storage;

namespace Server.Remote;

/// <summary>Settings that whoever runs the server gives to all its players: the file remote.json in its folder, one JSON object.</summary>
internal static class RemoteSettings
{
    public static void Map(WebApplication app, ServerOptions options) => app.MapGet("/remote", context =>
    {
        context.Response.ContentType = "application/json";
        return context.Response.Body.WriteAsync(SafeFile.Read(Path.Combine(options.Data, "remote.json")) ?? "{}"u8.ToArray()).AsTask();
    });
}
