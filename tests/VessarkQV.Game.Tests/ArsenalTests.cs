namespace VessarkQV.Game.Tests;

/// <summary>Buying and packing towers, with nothing but a finger.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class ArsenalTests : IDisposable
{
    readonly Headless game = new();
    readonly QVMetaProgress meta = new();
    readonly Element root;
    int changes;

    public ArsenalTests()
    {
        Panel panel = game.Root.Add(new Panel());
        root = panel.Root;
        QVCampaignUI screens = game.Root.Add(new QVCampaignUI(root));
        meta.AddXp(1000);
        screens.MetaChanged += () => changes++;
        screens.ShowPrep(4, QVCampaignConfig.Level(4)!, meta);
        screens.OpenArsenalScreen();
        game.Step(60);
    }

    public void Dispose() => game.Dispose();

    [TestCase("cannon", 0.9f, true, TestName = "Held long enough, a tower is bought and packed")]
    [TestCase("cannon", 0.5f, false, TestName = "Let go too early, it is not")]
    [TestCase("ballista", 1.5f, false, TestName = "What costs more than there is cannot be bought by patience")]
    public void Hold_to_buy(string tower, float seconds, bool bought)
    {
        Tap("ArsenalTile_" + tower);
        Hold("ArsenalUnlock", seconds);
        Assert.That((meta.IsTowerUnlocked(QVConfig.Data, tower), meta.IsCarried(tower)), Is.EqualTo((bought, bought)));
        Assert.That(changes, Is.EqualTo(bought ? 1 : 0));
    }

    [Test]
    public void Slots_open_when_held()
    {
        int slot = meta.CheapestLockedSlot(QVConfig.Data);
        game.Press(Pixel(Middle($"RackSlot{slot}")));
        game.Release();
        game.Step(3, seconds: 1);
        Assert.That(meta.IsSlotUnlocked(QVConfig.Data, slot), Is.False, "a click is none the longer for a slow frame");
        Hold($"RackSlot{slot}", 0.9f);
        Assert.That(meta.IsSlotUnlocked(QVConfig.Data, slot));
    }

    [Test]
    public void The_first_tap_looks_at_a_tower_the_second_packs_it_and_a_tap_on_its_slot_takes_it_out()
    {
        Tap("ArsenalTile_arrow");
        Assert.That(meta.IsCarried("arrow"), Is.False);
        Tap("ArsenalTile_arrow");
        Assert.That(meta.IsCarried("arrow"));
        Tap($"RackSlot{meta.SlotOf("arrow")}");
        Assert.That(meta.IsCarried("arrow"), Is.False);
    }

    [Test]
    public void Towers_are_dragged_into_slots_from_one_to_another_and_out()
    {
        // Straight down out of a list that scrolls the same way.
        Drag("ArsenalTile_house", Middle("RackSlot0"));
        Drag("ArsenalTile_arrow", Middle("RackSlot1"));
        Assert.That((meta.CarriedAt(0), meta.CarriedAt(1)), Is.EqualTo(("house", "arrow")));
        Drag("RackSlot0", Middle("RackSlot1"));
        Assert.That((meta.CarriedAt(0), meta.CarriedAt(1)), Is.EqualTo(("arrow", "house")));
        Drag("RackSlot1", new Vector2(540, 300));
        Assert.That((meta.CarriedAt(0), meta.CarriedAt(1)), Is.EqualTo(("arrow", "")));
    }

    [TestCase(16, 0, TestName = "A tap that slips leaves its tower in the loadout")]
    [TestCase(0, -320, TestName = "A swipe through the list and beyond it leaves its tower in the loadout")]
    public void Tiles_under_a_finger(float right, float down)
    {
        meta.Carry(QVConfig.Data, "arrow");
        Drag("ArsenalTile_arrow", Middle("ArsenalTile_arrow") + new Vector2(right, down));
        Assert.That(meta.IsCarried("arrow"));
    }

    [Test]
    public void A_swipe_back_to_the_top_of_the_list_takes_no_tower_along()
    {
        Scroll list = root.Find<Scroll>("ArsenalGridScroll")!;
        list.Offset = new Vector2(0, 100);
        game.Step();
        Vector2 tile = Middle("ArsenalTile_arrow");
        game.Press(Pixel(tile));
        for (int i = 1; i <= 10; i++)
        {
            game.Step();
            game.Move(Pixel(tile + new Vector2(0, 20 * i)));
        }
        game.Step();
        Assert.That((list.Offset.Y, root.Find<Element>("ArsenalDragGhost")!.Shown), Is.EqualTo((0, false)));
    }

    [Test]
    public void A_page_that_another_finger_closes_takes_the_dragged_tower_along()
    {
        Vector2 tile = Middle("ArsenalTile_arrow");
        game.Press(Pixel(tile), 1);
        game.Step();
        game.Move(Pixel(tile + new Vector2(100, 0)), 1);
        game.Step();
        Element ghost = root.Find<Element>("ArsenalDragGhost")!;
        Assert.That(ghost.Shown);
        game.Press(Pixel(Middle("ArsenalClose")), 2);
        game.Step();
        game.Release(2);
        game.Step(2);
        Assert.That(ghost.Shown, Is.False);
    }

    Vector2 Middle(string name) => root.Find<Element>(name)!.Bounds.Center;

    void Tap(string name) => Hold(name, 0.05f);

    void Hold(string name, float seconds)
    {
        game.Press(Pixel(Middle(name)));
        game.Step((int)(seconds * 60));
        game.Release();
        game.Step(30);
    }

    void Drag(string name, Vector2 to)
    {
        Vector2 from = Middle(name);
        game.Press(Pixel(from));
        game.Step();
        for (int i = 1; i <= 12; i++)
        {
            game.Move(Pixel(Vector2.Lerp(from, to, i / 12f)));
            game.Step();
        }
        game.Release();
        game.Step(30);
    }

    Vector2 Pixel(Vector2 inPanel) => root.Panel!.ToScreen(inPanel);
}
