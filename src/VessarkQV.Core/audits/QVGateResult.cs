using System.Text;

namespace VessarkQV.Core;

public enum QVGateVerdict { Pass, Fail, Indeterminate }

/// <summary>The answer to one question about the design, with what it rests on.</summary>
public sealed class QVGateResult(string id, string question)
{
    public string Id { get; } = id;
    public string Question { get; } = question;
    public QVGateVerdict Verdict { get; private set; }
    public string Reason { get; private set; } = "";

    /// <summary>The evidence, a line each.</summary>
    public List<string> Numbers { get; } = [];

    public string VerdictWord => Verdict switch
    {
        QVGateVerdict.Pass => "pass",
        QVGateVerdict.Fail => "fail",
        _ => "indeterminate",
    };

    public string Json
    {
        get
        {
            StringBuilder line = new();
            void Member(string name, string text) =>
                Quote(line.Append(line.Length == 0 ? '{' : ',').Append('"').Append(name).Append("\":"), text);
            Member("gate", Id);
            Member("verdict", VerdictWord);
            Member("question", Question);
            Member("reason", Reason);
            line.Append(",\"numbers\":[");
            for (int i = 0; i < Numbers.Count; i++) Quote(i == 0 ? line : line.Append(','), Numbers[i]);
            return line.Append("]}").ToString();
        }
    }

    internal QVGateResult Judge(QVGateVerdict verdict, string reason)
    {
        Verdict = verdict;
        Reason = reason;
        return this;
    }

    internal QVGateResult Pass(string reason) => Judge(QVGateVerdict.Pass, reason);
    internal QVGateResult Fail(string reason) => Judge(QVGateVerdict.Fail, reason);

    /// <summary>Line breaks become blanks: a result is one line.</summary>
    static void Quote(StringBuilder line, string text) =>
        line.Append('"').AppendEscaped(text.Replace('\n', ' '), withLetters: false).Append('"');
}

public sealed class QVGateReport(IReadOnlyList<QVGateResult> gates)
{
    public IReadOnlyList<QVGateResult> Gates { get; } = gates;
    public IEnumerable<string> JsonLines => Gates.Select(gate => gate.Json);

    /// <summary>True also when some gates could not be judged.</summary>
    public bool NoHardFail => Gates.All(gate => gate.Verdict != QVGateVerdict.Fail);
}

/// <summary>What the gates cannot read from the numbers.</summary>
public sealed class QVGateFacts
{
    /// <summary>The player can pause at any time.</summary>
    public bool PlayerPauseFound;
    public string PauseEvidence = "";

    /// <summary>The word "immune" appears in the game.</summary>
    public bool ImmuneWordFound;
    public string ImmuneWordEvidence = "";

    /// <summary>Tower tables of other games were found, and agree with our ratios or contradict them.</summary>
    public bool ExternalAnchorFound;
    public bool ExternalAnchorContradicted;
    public string AnchorEvidence = "";
}
