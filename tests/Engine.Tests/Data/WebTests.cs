/*
 * Checks Web from the question to the callback, with canned answers and through a local
 * HttpListener. Start sets App.Headless, in which no network is used and Web.Answer stands in for
 * the server. Either way a request is done only after Web.Deliver, so each test asks, delivers and
 * then looks. Tests of the real network switch Headless off first and wait for the replies before
 * they deliver. End resets Web, so that no answer reaches the next test.
 */
using System.Net;
using System.Text;

namespace Engine.Tests;

/// <summary>Requests as the games see them: always later, never an exception.</summary>
public class WebTests
{
    string folder = "";

    [SetUp]
    public void Start()
    {
        folder = Directory.CreateTempSubdirectory().FullName;
        App.Headless = true;
    }

    [TearDown]
    public void End()
    {
        Web.Reset();
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// In a raw address, # and % belong to the name: read as an escape, "100%41.txt" would become
    /// "100A.txt" and miss the file.
    /// </summary>
    [TestCase("plain.txt", true)]
    [TestCase("a blank #1 100% 文.txt", true)]
    [TestCase("100%41.txt", true)]
    [TestCase("plain.txt", false)]
    [TestCase("a blank #1 100% 文.txt", false)]
    public void Files_are_found_by_raw_and_by_escaped_addresses(string name, bool raw)
    {
        string path = Path.Combine(folder, name);
        File.WriteAllText(path, "文");
        using Request request = Web.Get(raw ? "file://" + path : new Uri(folder).AbsoluteUri + "/" + Uri.EscapeDataString(name));
        Assert.That(request.Done, Is.False);
        Web.Deliver();
        Assert.That((request.Done, request.Ok, request.Text, request.Error), Is.EqualTo((true, true, "文", "")));
    }

    /// <summary>
    /// Only web addresses carry the version, which makes a new one a new address to caches. It
    /// joins with &amp; where the folder already has a question mark.
    /// </summary>
    [TestCase("/data", "file:///data/a.json")]
    [TestCase("jar:file://game.apk!/data", "jar:file://game.apk!/data/a.json")]
    [TestCase("https://qv.example/data", "https://qv.example/data/a.json?v=7")]
    [TestCase("https://qv.example/?of=data", "https://qv.example/?of=data/a.json&v=7")]
    public void Data_files_have_an_address(string folder, string address) =>
        Assert.That(DataFile.Address(folder, "a.json", version: 7), Is.EqualTo(address));

    /// <summary>
    /// Without a status no answer is set, and a headless request fails for want of a network. 399
    /// is the last status that passes and 400 the first that does not; 999 has no name, so the
    /// number stands alone.
    /// </summary>
    static object?[][] Answers =>
    [
        ["file:///no/such/file", null, "no such file"],
        ["file:///", null, "no such file"],
        ["http://localhost/", null, "no network"],
        ["http://localhost/", 200, ""],
        ["http://localhost/", 399, ""],
        ["http://localhost/", 400, "400 bad request"],
        ["http://localhost/", 503, "503 service unavailable"],
        ["no address", 999, "999"],
    ];

    [TestCaseSource(nameof(Answers))]
    public void An_answer_tells_what_went_wrong(string address, int? status, string error)
    {
        if (status is { } number) Web.Answer = _ => (number, []);
        using Request request = Web.Get(address);
        Web.Deliver();
        Assert.That((request.Done, request.Ok, request.Error), Is.EqualTo((true, error == "", error)));
    }

    [Test]
    public void Callbacks_run_once_and_may_ask_again()
    {
        List<string> heard = new();
        // The answer is what was sent, so the texts that are heard show which request each
        // callback belongs to.
        Web.Answer = request => (200, request.Sent!);
        void Ask(string text) => Web.Post("http://localhost/", Encoding.UTF8.GetBytes(text), "text/plain", 10, request =>
        {
            heard.Add(request.Text);
            // Asked from within Deliver, the second request waits for the next Deliver. Otherwise
            // a callback that always asks again would never let it end.
            if (request.Text == "first") Ask("second");
        });
        Ask("first");
        // Disposed before delivery, its callback must not run at all.
        Web.Post("http://localhost/", [], "text/plain", 10, _ => heard.Add("disposed")).Dispose();
        Assert.That(heard, Is.Empty);
        Web.Deliver();
        Assert.That(heard, Is.EqualTo(["first"]));
        Web.Deliver();
        Web.Deliver();
        Assert.That(heard, Is.EqualTo(["first", "second"]));
    }

    /// <summary>The real way, through a server of our own: what is sent arrives, and its answer comes back.</summary>
    [Test]
    public void The_network_is_used_outside_tests()
    {
        App.Headless = false;
        using HttpListener server = new();
        string address = Serve(server);
        using Request posted = Web.Post(address, [1, 2, 3], "application/json", 10);
        // This blocks until the request has arrived, so the post must already be on its way.
        HttpListenerContext context = server.GetContext();
        byte[] sent = new byte[3];
        context.Request.InputStream.ReadExactly(sent);
        Assert.That((context.Request.HttpMethod, context.Request.ContentType), Is.EqualTo(("POST", "application/json")));
        context.Response.StatusCode = 404;
        // The body goes out with a 404: an error status makes the request fail but does not cost
        // it the bytes.
        context.Response.Close(sent, true);

        using Request broken = Web.Get("no address");
        using Request late = Web.Get(address, 0.01f);
        Web.Finish(10);
        // The server never takes this request up, so only its limit of 0.01 seconds can end it.
        late.Reply.Wait();
        broken.Reply.Wait();
        Web.Deliver();
        Assert.That((posted.Ok, posted.Status, posted.Error), Is.EqualTo((false, 404, "404 not found")));
        Assert.That(posted.Bytes, Is.EqualTo(sent));
        Assert.That((broken.Ok, late.Ok, late.Error), Is.EqualTo((false, false, "timed out")));
    }

    [Test]
    public void An_answer_without_end_counts_as_none()
    {
        App.Headless = false;
        using HttpListener server = new();
        using Request posted = Web.Post(Serve(server), [], "application/json", 10);
        // The server writes without end until the client hangs up, which the exception here
        // proves. What had arrived by then is dropped, not handed out as a short answer.
        using (HttpListenerResponse answer = server.GetContext().Response)
            Assert.Throws<HttpListenerException>(() =>
            {
                while (true) answer.OutputStream.Write(new byte[100_000]);
            }, "nobody listens any longer");
        Web.Finish(10);
        Web.Deliver();
        Assert.That((posted.Done, posted.Ok, posted.Bytes.Length), Is.EqualTo((true, false, 0)));
    }

    [Test]
    public void A_server_that_sends_on_for_ever_is_asked_six_times()
    {
        App.Headless = false;
        using HttpListener server = new();
        string address = Serve(server);
        using Request posted = Web.Post(address, [], "application/json", 10);
        // Each answer sends the client back to the same address, and 307 keeps the request a POST.
        // Nobody answers a seventh question, so the client must stop by itself and give the last
        // 307 as its result.
        for (int i = 0; i < 6; i++)
        {
            HttpListenerResponse answer = server.GetContext().Response;
            answer.Redirect(address);
            answer.StatusCode = 307;
            // Disposed instead, it would cut the connection on which the next question comes.
            answer.Close();
        }
        Web.Finish(10);
        Web.Deliver();
        Assert.That(posted.Status, Is.EqualTo(307));
    }

    static string Serve(HttpListener server)
    {
        using System.Net.Sockets.TcpListener probe = new(IPAddress.Loopback, 0);
        // An HttpListener needs a port in its prefix. Port 0 lets the system choose a free one,
        // which the probe must release before the server can take it.
        probe.Start();
        string address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        probe.Stop();
        server.Prefixes.Add(address);
        server.Start();
        return address;
    }
}
