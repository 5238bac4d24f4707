using Server;

if (ServerOptions.TryParse(args, out var problem) is not { } options)
{
    Console.Error.WriteLine($"{problem}\n\n{ServerOptions.Usage}");
    return problem.Length > 0 ? 2 : 0;
}
await using var server = await GameServer.StartAsync(options);
Console.WriteLine($"Chordara's server listens on {server.Address}. Players set CHORDARA_SERVERURL={server.Address} to meet here.");
await server.UntilStopped();
return 0;
