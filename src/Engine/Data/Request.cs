using System.Text;

namespace Engine;

/// <summary>One question to a server or a file. Yield it in a routine to wait for the answer, and dispose it afterwards.</summary>
public sealed class Request : IDisposable
{
    string? text;

    public string Address { get; internal init; } = "";
    public byte[]? Sent { get; internal init; }
    public bool Done { get; internal set; }

    /// <summary>The file was read, or the server answered with a status below 400.</summary>
    public bool Ok { get; internal set; }
    public int Status { get; internal set; }
    public byte[] Bytes { get; internal set; } = [];
    public string Text => text ??= Encoding.UTF8.GetString(Bytes);

    /// <summary>Short, as in "404 not found"; empty when all went well.</summary>
    public string Error { get; internal set; } = "";

    internal Action<Request>? Callback { get; init; }
    internal CancellationTokenSource Cancelled { get; } = new();

    /// <summary>Never fails; <see cref="Web.Deliver"/> looks after it.</summary>
    internal Task<Reply> Reply { get; set; } = null!;

    /// <summary>Ends a running request: it counts as failed, and its callback never runs.</summary>
    public void Dispose()
    {
        if (Done) return;
        Done = true;
        Error = "cancelled";
        Cancelled.Cancel();
    }
}

/// <param name="Status">0: no answer, and <paramref name="Problem"/> says why.</param>
readonly record struct Reply(int Status, byte[] Body, string Problem = "");
