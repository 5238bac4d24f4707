/*
 * Serves a small page on localhost and runs the lines typed there. Start opens the listener if a
 * code is set, and one loop then takes requests in turn. A command that passes the checks is
 * posted to MainQueue, where Run finds the method in GMCommands and calls it. Its answer gathers
 * in the shared output through Write and goes back to the waiting request. As output is shared and
 * not locked, Run and Write belong on the game's thread.
 */
using System.Net;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>
/// Runs commands from a browser on this machine: http://localhost:55055. It is closed unless the setting "WebConsoleCode" names
/// a code, which every command needs. Nobody reaches it from another machine.
/// </summary>
public static class WebConsole
{
    /// <summary>
    /// The port applies when the setting "WebConsolePort" is no whole number. The length counts
    /// characters, not bytes.
    /// </summary>
    private const int Port = 55055, LongestRequest = 4096;

    private const string Page = """
        <!doctype html><meta charset="utf-8"><title>Chordara console</title>
        <style>body{font:16px system-ui;background:#0e1338;color:#fff;max-width:720px;margin:40px auto}input{font:inherit;padding:8px;margin:4px 0;width:100%;box-sizing:border-box}pre{white-space:pre-wrap;color:#b8c4ee}</style>
        <input id="code" type="password" placeholder="Code"><input id="line" placeholder="help" autofocus><pre id="out"></pre>
        <script>
        line.onkeydown = async e => {
            if (e.key != 'Enter') return;
            const answer = await fetch('/run', { method: 'POST', headers: { 'X-Code': encodeURIComponent(code.value) }, body: line.value });
            out.textContent = '> ' + line.value + '\n' + await answer.text() + '\n' + out.textContent;
            line.value = '';
        };
        </script>
        """;

    private static readonly GMCommands commands = new();
    private static readonly StringBuilder output = new();
    /// <summary>
    /// Read once by reflection. Only public methods are found, so a private one with the attribute
    /// would not become a command.
    /// </summary>
    private static readonly (WebCommandAttribute Mark, MethodInfo Method)[] known =
        [.. typeof(GMCommands).GetMethods().Where(static method => method.IsDefined(typeof(WebCommandAttribute))).Select(static method => (method.GetCustomAttribute<WebCommandAttribute>()!, method))];

    /// <summary>
    /// Null while closed, which is how Start knows that it may open.
    /// </summary>
    private static HttpListener? listener;

    public static void Start()
    {
        if (Settings.Secret("WebConsoleCode") is not { Length: > 0 } code || listener != null) return;
        Open(int.TryParse(Settings.Get("WebConsolePort"), out var port) ? port : Port, code);
    }

    /// <summary>A line of the answer to the command that runs; it also goes to the log.</summary>
    public static void Write(string text)
    {
        output.AppendLine(text);
        Stage.Log.Info("console", text);
    }

    /// <summary>Runs a line on the game's thread.</summary>
    public static string Run(string line)
    {
        // Emptied first, so that an answer holds only the lines of its own command.
        output.Clear();
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Compares the first two words without regard to case: "Set GameSpeed 1.5" finds "set
        // gamespeed" and leaves "1.5". Without a match Find gives a default pair, whose method is
        // null.
        var (mark, method) = Array.Find(known, it => words.Take(2).SequenceEqual(it.Mark.Command.Split(' '), StringComparer.OrdinalIgnoreCase));
        if (method == null)
        {
            // Anything unknown, "help" and an empty line included, is answered with the list of
            // commands.
            foreach (var (other, _) in known) output.AppendLine($"{other.Command}: {other.Help}");
        }
        else
        {
            // Exceptions arrive unwrapped, so the browser reads the command's own message and not
            // that of the reflection call.
            method.Invoke(commands, BindingFlags.DoNotWrapExceptions, null, method.GetParameters().Length == 0 ? null : [words[2..]], null);
        }
        return output.ToString();
    }

    internal static void Open(int port, string code)
    {
        listener = new HttpListener();
        listener.Prefixes.Add($"http://localhost:{port}/");
        try
        {
            listener.Start();
            Stage.Log.Info("console", $"Listening at http://localhost:{port}");
            // Not awaited: the loop runs beside the game until the listener closes.
            _ = Answer(listener, code);
        }
        catch (HttpListenerException e)
        {
            Stage.Log.Exception("console", e, "Opening the console for browsers");
            // Forgotten after a failure, for instance a port in use, so that a later Start can try
            // again.
            listener = null;
        }
    }

    internal static void Close()
    {
        // Closing also ends a pending wait for a request with an exception, which the loop catches
        // before it sees that listening is over.
        listener?.Close();
        listener = null;
    }

    private static async Task Answer(HttpListener from, string code)
    {
        while (from.IsListening)
        {
            // Inside the loop, so that one broken connection does not end the answering of later
            // requests.
            try
            {
                var context = await from.GetContextAsync().ConfigureAwait(false);
                var (status, type, text) = await Answer(context.Request, code).ConfigureAwait(false);
                (context.Response.StatusCode, context.Response.ContentType) = ((int)status, type + "; charset=utf-8");
                await context.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(text)).ConfigureAwait(false);
                context.Response.Close();
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException or InvalidOperationException)
            {
                // The browser went away, or the console was closed.
            }
        }
    }

    private static async Task<(HttpStatusCode Status, string Type, string Text)> Answer(HttpListenerRequest request, string code)
    {
        if (!request.IsLocal) return (HttpStatusCode.Forbidden, "text/plain", "Only from this machine");
        // The page comes before the check of the code, because the code is typed into it.
        if (request is { HttpMethod: "GET", Url.AbsolutePath: "/" }) return (HttpStatusCode.OK, "text/html", Page);
        if (request is not { HttpMethod: "POST", Url.AbsolutePath: "/run" }) return (HttpStatusCode.NotFound, "text/plain", "");
        // Undoes the encodeURIComponent of the page, which lets a code with letters outside ASCII
        // travel in a header: "a%20b" becomes "a b".
        var given = Uri.UnescapeDataString(request.Headers["X-Code"] ?? "");
        // For equal lengths the comparison takes the same time wherever the first difference is.
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(given), Encoding.UTF8.GetBytes(code))) return (HttpStatusCode.Unauthorized, "text/plain", "Wrong code");

        var line = new char[LongestRequest];
        using var reader = new StreamReader(request.InputStream, Encoding.UTF8);
        // Reads until the buffer is full or the body ends; of a longer line only the first 4096
        // characters are run.
        var length = await reader.ReadBlockAsync(line).ConfigureAwait(false);
        // Without this option the rest of this method could continue inside SetResult, on the
        // game's thread.
        var answer = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
        MainQueue.Post(() =>
        {
            // Both ways out set a result; an exception that escaped would leave the request
            // waiting for ever.
            try
            {
                answer.SetResult(Run(new string(line, 0, length)));
            }
            catch (Exception e)
            {
                answer.SetResult(e.Message);
            }
        });
        // The status is OK even when the command failed, and the text then holds the exception's
        // message.
        return (HttpStatusCode.OK, "text/plain", await answer.Task.ConfigureAwait(false));
    }
}
