namespace Engine;

/// <summary>Requests that never complete inside the call and never throw. Files are "file://" addresses.</summary>
public static class Web
{
    public static Request Get(string address, float timeout = 10) => throw new NotImplementedException();

    /// <param name="done">Runs on the main thread.</param>
    public static Request Post(string address, byte[] body, string type, float timeout, Action<Request>? done = null) => throw new NotImplementedException();

    /// <summary>Answers requests in place of the network; null: the network.</summary>
    internal static Func<Request, (int Status, byte[] Body)>? Answer;

    /// <summary>Once a frame: finished requests become <see cref="Request.Done"/>, their callbacks run.</summary>
    internal static void Deliver() => throw new NotImplementedException();

    /// <summary>Gives running POSTs a last chance.</summary>
    internal static void Finish(double seconds) => throw new NotImplementedException();

    /// <summary>Forgets all requests.</summary>
    internal static void Reset() => throw new NotImplementedException();
}

public sealed class Request : IDisposable
{
    public string Address { get; internal init; } = "";
    public byte[]? Sent { get; internal init; }
    public bool Done { get; internal set; }
    public bool Ok { get; internal set; }
    public int Status { get; internal set; }
    public byte[] Bytes { get; internal set; } = [];
    public string Text => throw new NotImplementedException();

    /// <summary>Short, as in "404 not found"; empty when all went well.</summary>
    public string Error { get; internal set; } = "";

    public void Dispose() => throw new NotImplementedException();
}
