/*
 * Checks that the landscape layout refuses broken files, orders its build cards, places the camera
 * and copes with a missing art kit. The refusals start from the shipped file and damage one spot
 * in it, so they follow the real layout when it changes. The tests of cards and kit need a running
 * Player with the landscape layout; parsing and camera fit are plain calls.
 */
using System.Text.RegularExpressions;

namespace VessarkObrent.Tests;

/// <summary>The landscape layout's file, and where it puts the board.</summary>
public sealed class LandscapeTests
{
    static readonly string shipped = Assets.Load<string>("data/obrent_layout_b")!;

    // What is changed in the shipped file → why it is refused
    [TestCase(".*", " ", "empty json")]
    [TestCase("^.*$", "null", "json parse produced null")]
    [TestCase("^.", "", "json parse failed: *")]
    [TestCase("\"schemaVersion\": 1", "\"schemaVersion\": 2", "schemaVersion must be 1")]
    [TestCase("1280", "0", "canvas width/height must be positive")]
    [TestCase("\"components\"", "\"parts\"", "components must be non-empty")]
    [TestCase("\"slots\"", "\"places\"", "slots must be non-empty")]
    [TestCase("\"components\": \\[", "\"components\": [null,", "component without id")]
    [TestCase("\"id\": \"left-vista-band\"", "\"id\": \"outer-frame\"", "duplicate component id outer-frame")]
    [TestCase("(\"id\": \"treasury\".*?\"rect\": .\\d+, \\d+, )\\d+", "${1}0", "component treasury rect must be [x,y,w,h] with w,h>0")]
    [TestCase("\"slots\": \\[", "\"slots\": [null,", "slot with empty key/componentId")]
    [TestCase("\"key\": \"leftVista\"", "\"key\": \"outerFrame\"", "duplicate slot key outerFrame")]
    [TestCase("\"componentId\": \"left-vista-band\"", "\"componentId\": \"hill\"", "slot leftVista points at unknown component hill")]
    [TestCase("\"key\": \"buildCard0\"", "\"key\": \"buildCard9\"", "required slot missing: buildCard0")]
    [TestCase("\"mappingScale\": 0.5", "\"mappingScale\": 1e9", "provenance mappingScale must be in [0, 100]")]
    public void A_broken_file_is_refused_with_its_first_fault(string pattern, string change, string reason)
    {
        // Singleline lets a dot match line breaks, so ".*" covers the whole file. The count of 1
        // changes the first match alone; for "duplicate" and "missing" rows that is what leaves
        // the rest intact. In "${1}0" the braces keep group 1 apart from the zero that becomes the
        // width.
        string broken = new Regex(pattern, RegexOptions.Singleline).Replace(shipped, change, 1);
        string message = Assert.Throws<FormatException>(() => ObrentLayoutB.Parse(broken))!.Message;
        // A star at the end of a reason stands for the JSON parser's own words, which are not
        // compared.
        Assert.That(message, reason.EndsWith('*') ? Does.StartWith(reason[..^1]) : Is.EqualTo(reason));
    }

    [Test]
    public void Cards_have_the_order_of_their_numbers()
    {
        using Player player = new("?layout=B169");
        Assert.That(ObrentLayoutB.LastStatus, Does.Match(@"^active \(\d+ components, \d+ slots, 0 relations\)$"));
        ObrentLayoutBData data = ObrentLayoutB.Parse(shipped);
        // Turned round, the file no longer lists the cards by number, so CardSlots has to sort
        // them itself.
        data.slots!.Reverse();
        ObrentLayoutB.Apply(data);
        int cards = data.slots.Count(slot => slot.key.StartsWith("buildCard"));
        Assert.That(ObrentLayoutB.CardSlots.Select(card => card.id), Is.Ordered.And.Exactly(cards).Items);
    }

    [Test]
    public void The_board_fills_its_box()
    {
        (float size, Vector2 at) = ObrentLayoutB.ComputeCameraFit(1920, 1080, 1280, new Rect(320, 100, 640, 600), 9, 13);
        // The canvas is 1280 wide on 1920 pixels, a scale of 1.5, so the box is 960 × 900. Height
        // decides: 900 / 13 pixels a cell is less than 960 / 9. The screen then shows 1080 / (900
        // / 13) = 15.6 cells, and size is half of that.
        Assert.That(size, Is.EqualTo(7.8f).Within(1e-4));
        // The box has its middle at 600 of 1080 pixels, 60 off the screen's own, which moves the
        // camera that far in cells. Across, both middles are at 960.
        Assert.That((at.X, at.Y), Is.EqualTo((4.5f, 6.5f + 60 / (900 / 13f))));
    }

    [Test]
    public void The_kit_is_whole_and_without_it_boxes_stay_grey()
    {
        using Player player = new("?layout=b169&art=kit1");
        player.Wait(0.5f);
        Assert.That(player.Complaints, Is.Empty);
        Assert.That((KitArt.KitArtActive, player.Read("Wave")), Is.EqualTo((true, "Wave 1 · Greek")));
        Assert.That(player.At("TabB_0").Style.Fill, Is.Null, "the kit's pictures show through");

        Player.Game.Run(KitArt.LoadKitAsync("nowhere/"));
        player.Wait(0.5f);
        // There were no complaints before this second load, so these lines, one for each missing
        // piece, come from it.
        Assert.That(player.Complaints.Count(line => line.StartsWith("[ObrentLayoutB] kit piece missing: ")), Is.EqualTo(18));
        Assert.That(KitArt.KitArtActive, Is.False);
    }
}
