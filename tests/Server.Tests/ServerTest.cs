using System.Net.Http.Json;
using System.Text.Json;

namespace Server.Tests;

/// <summary>A server of its own for each test, on this machine, whose files go with it.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("chordara-server").FullName;

    protected HttpClient Client { get; } = new();

    protected GameServer Server { get; private set; } = null!;

    /// <summary>How time passes in battles, rankings, seasons and tournaments.</summary>
    protected virtual TimeProvider Clock => TimeProvider.System;

    public virtual async ValueTask InitializeAsync() => Server = await Start(Folder);

    public async ValueTask DisposeAsync()
    {
        Client.Dispose();
        await Server.DisposeAsync();
        Directory.Delete(Folder, true);
    }

    /// <summary>Ends the server and begins it anew, on the same files unless another folder is named.</summary>
    protected async Task Restart(string? folder = null)
    {
        await Server.DisposeAsync();
        Server = await Start(folder ?? Folder);
    }

    /// <summary>Asks what games ask about players, with the ticket of one who has an account.</summary>
    protected async Task<(int Code, string Error, JsonElement Result)> Call(string function, object parameters, string token = "")
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, Server.Address + "functions/" + function) { Content = JsonContent.Create(parameters) };
        if (token.Length > 0) request.Headers.Add("X-Account-Token", token);
        using var reply = await Client.SendAsync(request);
        var answer = await reply.Content.ReadFromJsonAsync<JsonElement>();
        return (answer.GetProperty("code").GetInt32(), answer.TryGetProperty("error", out var error) ? error.GetString()! : "", answer.TryGetProperty("result", out var result) ? result : default);
    }

    private Task<GameServer> Start(string folder) => GameServer.StartAsync(new ServerOptions(folder, IsQuiet: true) { Clock = Clock });
}
