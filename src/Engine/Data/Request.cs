using System.Text;

namespace Engine;

/// <summary>One question to a server or a file. Yield it in a routine to wait for it, and dispose it when done.</summary>
public sealed class Request : IDisposable
{
    string? text;

    public string Address { get; internal init; } = "";
    public byte[]? Sent { get; internal init; }
    public bool Done { get; internal set; }

    /// <summary>The server was reached and its status is below 400, or the file was read.</summary>
    public bool Ok { get; internal set; }
    public int Status { get; internal set; }
    public byte[] Bytes { get; internal set; } = [];
    public string Text => text ??= Encoding.UTF8.GetString(Bytes);

    /// <summary>Short, as in "404 not found"; empty when all went well.</summary>
    public string Error { get; internal set; } = "";

    internal Action<Request>? Callback { get; init; }
    internal CancellationTokenSource Cancel { get; } = new();
    internal Task<Reply> Reply { get; set; } = null!;

    /// <summary>Ends a running request: it counts as failed, its callback never runs.</summary>
    public void Dispose()
    {
        if (Done) return;
        (Done, Error) = (true, "cancelled");
        Cancel.Cancel();
    }
}

/// <param name="Status">0: nobody answered, and the error says why.</param>
readonly record struct Reply(int Status, byte[] Body, string Error = "");
