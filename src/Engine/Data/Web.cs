using System.Net;
using System.Net.Http.Headers;

namespace Engine;

/// <summary>Requests that never complete inside the call and never throw. Files are "file://" addresses.</summary>
public static class Web
{
    static readonly List<Request> running = [];

    /// <summary>Bytes of a server's answer. A longer one would fill the memory, so it counts as none.</summary>
    const int LongestAnswer = 1 << 20;

    /// <summary>Some servers send the caller round in a circle.</summary>
    const int MostRedirects = 5;

    /// <summary>Made on the thread of the first request: that takes some 50 ms.</summary>
    static readonly Lazy<HttpClient> client = new(() => new HttpClient(new SocketsHttpHandler { MaxAutomaticRedirections = MostRedirects })
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LongestAnswer,
    });

    /// <param name="timeout">Seconds, for the whole answer.</param>
    public static Request Get(string address, float timeout = 10) => Start(new Request { Address = address }, "", timeout);

    /// <param name="done">Runs on the main thread.</param>
    public static Request Post(string address, byte[] body, string type, float timeout, Action<Request>? done = null) =>
        Start(new Request { Address = address, Sent = body, Callback = done }, type, timeout);

    /// <summary>Answers requests in place of the network; null: the network.</summary>
    internal static Func<Request, (int Status, byte[] Body)>? Answer;

    /// <summary>What is read in place of the files at these paths; null: there is no such file.</summary>
    internal static readonly Dictionary<string, byte[]?> StandIns = [];

    /// <summary>Once a frame: finished requests become <see cref="Request.Done"/>, their callbacks run.</summary>
    internal static void Deliver()
    {
        int asked = running.Count;                                   // a callback may ask again: that one is for the next frame
        for (int i = 0; i < asked; i++)
            if (!running[i].Done && running[i].Reply.IsCompleted) Complete(running[i]);
        for (int i = running.Count - 1; i >= 0; i--)
            if (running[i].Done) running.RemoveAt(i);
    }

    /// <summary>Waits at most this long for running POSTs, which would otherwise end with the program.</summary>
    internal static void Finish(double seconds) =>
        Task.WaitAll([.. running.Where(request => request.Sent != null).Select(request => request.Reply)], TimeSpan.FromSeconds(seconds));

    /// <summary>Forgets all requests, and <see cref="Answer"/>.</summary>
    internal static void Reset()
    {
        foreach (Request request in running) request.Dispose();
        running.Clear();
        Answer = null;
    }

    static Request Start(Request request, string type, float timeout)
    {
        if (request.Address.StartsWith("file://")) request.Reply = Task.FromResult(ReadFile(request.Address[7..]));
        else if (Answer?.Invoke(request) is (var status, var body)) request.Reply = Task.FromResult(new Reply(status, body));
        else if (App.Headless) request.Reply = Task.FromResult(new Reply(0, [], "no network"));
        else request.Reply = Task.Run(() => Send(request, type, timeout));
        running.Add(request);
        return request;
    }

    static void Complete(Request request)
    {
        (int status, byte[] body, string problem) = request.Reply.Result;
        request.Status = status;
        request.Bytes = body;
        request.Done = true;
        request.Ok = status is > 0 and < 400;
        request.Error = request.Ok ? "" : status > 0 ? $"{status} {Reason(status)}".TrimEnd() : problem;
        try
        {
            request.Callback?.Invoke(request);
        }
        catch (Exception e)
        {
            Errors.Report($"What follows the answer of {request.Address}", e);
        }
    }

    /// <summary>In words, as in "not found"; empty for a number that has none.</summary>
    static string Reason(int status)
    {
        using HttpResponseMessage known = new((HttpStatusCode)status);
        return known.ReasonPhrase?.ToLowerInvariant() ?? "";
    }

    /// <summary>
    /// Callers write paths as they are, with blanks, '#' and '%', or escaped as an address should be: the path as written comes first.
    /// </summary>
    static Reply ReadFile(string path)
    {
        if (path is ['/', _, ':', ..]) path = path[1..];             // "file:///C:/..." on Windows
        if (!File.Exists(path)) path = Uri.UnescapeDataString(path);
        try
        {
            byte[]? bytes = StandIns.TryGetValue(path, out byte[]? instead) ? instead : File.Exists(path) ? File.ReadAllBytes(path) : null;
            return bytes != null ? new Reply(200, bytes) : new Reply(0, [], "no such file");
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            return new Reply(0, [], e.Message);
        }
    }

    static async Task<Reply> Send(Request request, string type, float timeout)
    {
        CancellationTokenSource stop = request.Cancelled;
        try
        {
            stop.CancelAfter(TimeSpan.FromSeconds(timeout));
            using HttpRequestMessage message = new(request.Sent == null ? HttpMethod.Get : HttpMethod.Post, request.Address);
            if (request.Sent != null)
            {
                message.Content = new ByteArrayContent(request.Sent);
                message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(type);
            }

            using HttpResponseMessage response = await client.Value.SendAsync(message, stop.Token).ConfigureAwait(false);
            return new Reply((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(stop.Token).ConfigureAwait(false));
        }
        catch (OperationCanceledException)
        {
            return new Reply(0, [], "timed out");
        }
        catch (Exception e)                                          // a broken address, no network, no such server: all the same to a game
        {
            return new Reply(0, [], e.Message);
        }
    }
}
