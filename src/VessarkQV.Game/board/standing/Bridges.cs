/*
 * Lays one node for each bridge of the battle and keeps the nodes so that Rebuild can replace them
 * all. Lay centres a deck on its cells, then sizes it in one of two ways: painted art goes through
 * FitPainted, while drawn decks are stretched to the cells and turned if vertical.
 */
namespace VessarkQV.Game;

/// <summary>The bridges over rivers.</summary>
sealed class Bridges
{
    /// <summary>How much longer than the water a painted deck is, in cells: it lies on both banks.</summary>
    const float BankOverlap = 76 / 128f;

    readonly BoardSite site;
    readonly List<Node> decks = [];

    public Bridges(BoardSite site)
    {
        this.site = site;
        Rebuild();
    }

    public void Rebuild()
    {
        foreach (Node deck in decks) deck.Destroy();
        decks.Clear();
        foreach (QVBridgeDef bridge in site.Sim.Bridges) decks.Add(Lay(bridge));
    }

    Node Lay(QVBridgeDef bridge)
    {
        int size = bridge.size;
        bool vertical = bridge.vertical;
        float width = QVBridge.Width(size, vertical), height = QVBridge.Height(size, vertical);
        Sprite sprite = QVSpriteMap.BridgeSprite(size, vertical);
        Node deck = site.Place($"Bridge_{size}_{(vertical ? "v" : "h")}_{bridge.x}_{bridge.y}", sprite, BoardOrder.Bridges).Node;
        deck.Position = BoardSite.Standing(site.Game.WorldFromGrid(bridge.x + width / 2, bridge.y + height / 2));
        // From cells to world units. It must follow the placing above, which counts in cells, and
        // precede the scaling below.
        height *= site.CellRatio;

        if (QVSpriteMap.HasBridgeArt(size, vertical)) FitPainted(deck, sprite, bridge, width, height);
        else if (vertical)
        {
            // Drawn decks lead from left to right.
            deck.Angle = 90;
            // The sizes are swapped because the scale works along the sprite's own axes, before
            // the turn: its width runs up the board.
            deck.Scale = QVSpriteMap.ScaleForWorldSize(sprite, height, width);
        }
        else deck.Scale = QVSpriteMap.ScaleForWorldSize(sprite, width, height);
        return deck;
    }

    /// <summary>The picture has some air around the deck, which is what counts.</summary>
    void FitPainted(Node deck, Sprite sprite, QVBridgeDef bridge, float width, float height)
    {
        Rect painted = QVSpriteMap.BridgePaintedPixelBounds(bridge.size, bridge.vertical);
        Vector2 natural = painted.Size / sprite.PerUnit;
        float length = bridge.size + BankOverlap;
        // One scale for both axes keeps the picture's proportions; the smaller one lets the deck
        // exceed neither length nor breadth. With size 2 the length is 2 + 0.59375 cells.
        float scale = bridge.vertical
            ? Math.Min(length * site.CellRatio / natural.Y, width / natural.X)
            : Math.Min(length / natural.X, height / natural.Y);
        // How far the painted middle lies from the pivot, in world units. Taking it off the
        // position puts the deck's middle, not the picture's, on the cells.
        Vector2 aside = (painted.Center - sprite.Pivot) / sprite.PerUnit * scale;
        deck.Scale = new Vector2(scale);
        deck.Position -= new Vector3(aside, 0);
    }
}
