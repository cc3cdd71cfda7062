namespace VessarkQV.Core.Tests;

/// <summary>Tables of changes to sound numbers, each with the message that refuses it.</summary>
static class Refusals
{
    /// <summary>The change is just within the rules.</summary>
    public const string? Fine = null;

    static readonly string sound = Json.Write(TestNumbers.Battle());

    public static QVConfigData Numbers() => Json.Read<QVConfigData>(sound)!;

    public static void Check(Func<QVConfigData> sound, params (string? Message, Action<QVConfigData> Change)[] rows)
    {
        using IDisposable allRows = Assert.EnterMultipleScope();
        foreach ((string? message, Action<QVConfigData> change) in rows)
        {
            QVConfigData numbers = sound();
            change(numbers);
            Assert.That(Refusal(numbers), Is.EqualTo(message));
        }
    }

    /// <summary>Several changes as one.</summary>
    public static Action<QVConfigData> Together(params Action<QVConfigData>[] changes) =>
        (Action<QVConfigData>)Delegate.Combine(changes)!;

    /// <summary>Null: the numbers are accepted. Bad numbers may throw nothing but an ArgumentException.</summary>
    public static string? Refusal(QVConfigData numbers)
    {
        try
        {
            QVValidate.Validate(numbers);
            return Fine;
        }
        catch (ArgumentException refusal)
        {
            return refusal.Message;
        }
    }

    public static QVTowerDef Tower(this QVConfigData c, string id) => c.towers[QVValidate.FindTower(c, id)];
    public static QVEnemyDef Enemy(this QVConfigData c, string id) => c.enemies[QVValidate.FindEnemy(c, id)];
    public static QVWaveEntry Of(string enemy, int count) => new() { enemy = enemy, count = count };
    public static void Put(this string[]? rows, int x, int y, char mark) => rows![y] = rows[y][..x] + mark + rows[y][(x + 1)..];
}
