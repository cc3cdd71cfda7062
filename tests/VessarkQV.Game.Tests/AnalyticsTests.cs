using System.Text.Json;

namespace VessarkQV.Game.Tests;

/// <summary>Which events are sent, where to, and when.</summary>
public sealed class AnalyticsTests
{
    // the file's text, the page address → where events go and as what, or why they stay
    [TestCase("", "", "off (thinkingdata_qv.json empty)")]
    [TestCase("null", "", "off (thinkingdata_qv.json parse failed)")]
    [TestCase("{}", "", "off (no appid yet — fill in thinkingdata_qv.json)")]
    [TestCase("""{"appid":"a"}""", "", "off (no serverUrl)")]
    [TestCase("""{"appid":"a","serverUrl":"http://stats.example"}""", "", "off (serverUrl must begin with https://)")]
    [TestCase("""{"appid":"a","serverUrl":"https://me:secret@stats.example"}""", "", "off (serverUrl must begin with https://)")]
    [TestCase("""{"appid":"a","serverUrl":"https://stats.example","disabled":true}""", "", "off (disabled in thinkingdata_qv.json)")]
    [TestCase("""{"appid":" 1234567 ","serverUrl":"https://stats.example//","path":"in","env":"PROD","channel":"store"}""", "",
        "on (https://stats.example/in, appid 1234…67) prod store")]
    [TestCase("""{"appid":"a","serverUrl":"http://localhost:8080"}""", "?ta_env=Ci&ta_path=x%2Fy",
        "on (http://localhost:8080/sync_json, appid ***) +url path +url env ci android")]
    [TestCase("""{"appid":"a","serverUrl":"https://stats.example"}""", "?ta_off=1", "off (?ta_off=1)")]
    [TestCase("", "?ta_appid=a&ta_server=http%3A%2F%2F127.0.0.1/",
        "off (thinkingdata_qv.json empty) +url appid +url server internal android")]
    [TestCase("", "?ta_appid=a&ta_server=https://stranger.example", "off (thinkingdata_qv.json empty) +url appid (url server refused)")]
    public void Events_go_where_the_settings_say(string file, string url, string expected)
    {
        AnalyticsReceiver receiver = new(development: false);
        receiver.Apply(file);
        receiver.ApplyUrlOverrides(url);
        Assert.That(receiver.LastStatus + (receiver.Configured ? $" {receiver.Env} {receiver.Channel}" : ""), Is.EqualTo(expected));
    }

    /// <summary>How long the events are, and how many go in each message.</summary>
    [TestCase("21*10", "20 1")]
    [TestCase("2*20000 1*958", "2 1")]
    [TestCase("2*20000 1*957", "3")]
    [TestCase("1*50000 1*10", "1 1")]
    public void Events_travel_together(string events, string messages)
    {
        List<int> sent = [];
        AnalyticsBatch batch = new(data => sent.Add(data.Split(',').Length));
        foreach (int[] group in events.Split(' ').Select(group => Array.ConvertAll(group.Split('*'), int.Parse)))
            for (int i = 0; i < group[0]; i++) batch.Add(new string('x', group[1]));
        for (int i = 0; i < 19; i++) batch.Tick(0.1);
        int early = sent.Count;
        batch.Tick(0.11);
        Assert.That(string.Join(' ', sent), Is.EqualTo(messages));
        Assert.That(early, Is.EqualTo(sent.Count - 1), "the last ones wait two seconds for others");
    }

    [Test]
    public void A_visit_is_told_from_its_beginning_to_its_end()
    {
        List<JsonElement> events = [];
        using Headless game = new(url: "?lang=en&ta_appid=a&ta_server=http://localhost");
        game.Answer = Receive;
        Entry.Game.Start(game.Root);
        game.Step(60);
        Panel panel = Scene.Find<Panel>()!;
        Element start = panel.Root.Find<Element>("Start")!;
        start.Find<Label>()!.Text = "<line-height=67%>TO\nARMS</line-height>";
        game.Press(panel.ToScreen(start.Bounds.Center));
        game.Step(30);
        game.Release();
        game.Step();
        QVProgressStore.Save(new QVProgress(12));
        QVProgressStore.SaveMeta(new QVMetaProgress());
        game.Step(60 * 6);
        game.SetFocus(false);
        game.Step();
        QVProgressStore.Save(new QVProgress(12));
        game.SetFocus(true);
        game.Step();
        App.Quit();
        game.Step();

        Assert.That(events.Select(Tell), Is.EqualTo((string[])
        [
            "game_open first", "screen_view Menu", "progress_snapshot boot", "ui_press Start long TO ARMS",
            "screen_view LevelSelect after Menu", "progress_snapshot progress+meta", "session_end blur 1", "session_resume",
            "progress_snapshot progress", "session_end quit 1",
        ]));

        (int, byte[]) Receive(Request request)
        {
            events.AddRange(JsonDocument.Parse(request.Sent).RootElement.GetProperty("data").EnumerateArray());
            return (200, []);
        }
    }

    static string Tell(JsonElement sent)
    {
        JsonElement about = sent.GetProperty("properties");
        string name = sent.GetProperty("#event_name").GetString()!;
        return name + name switch
        {
            "game_open" => about.GetProperty("is_first_open").GetBoolean() ? " first" : "",
            "screen_view" => $" {Of("screen")}" + (about.TryGetProperty("prev_screen", out JsonElement before) ? $" after {before}" : ""),
            "ui_press" => $" {Of("target")} {Of("kind")} {Of("label")}",
            "progress_snapshot" => $" {Of("trigger")}",
            "session_end" => $" {Of("reason")} {Of("presses")}",
            _ => "",
        };

        string Of(string key) => about.GetProperty(key).ToString();
    }
}
