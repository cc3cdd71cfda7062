namespace VessarkObrent.Game;

/// <summary>The landscape layout as its file has it: every box of the screen, in pixels of a canvas whose y runs down.</summary>
public sealed class ObrentLayoutBData
{
    public int schemaVersion;

    /// <summary>How the file came about.</summary>
    public ObrentLayoutBProvenance? provenance;
    public ObrentLayoutBCanvas? canvas;
    public List<ObrentLayoutBRegion>? regions;
    public List<ObrentLayoutBComponent>? components;
    public List<ObrentLayoutBRelation>? relations;
    public List<ObrentLayoutBSlot>? slots;
}

/// <summary>The game uses only <see cref="sample"/> and <see cref="mappingScale"/>.</summary>
public sealed class ObrentLayoutBProvenance
{
    public string? generatedBy;

    /// <summary>The boxes are made up, to try something out.</summary>
    public bool sample;
    public List<string>? registryPaths, registrySha256s;
    public float targetFrameWidth, targetFrameHeight;
    public string? mappingRule;

    /// <summary>Canvas pixels for a pixel of the kit's pictures. 0: as usual.</summary>
    public float mappingScale;
    public float mappingOffsetX, mappingOffsetY;
    public List<string>? synthesizedSlots;
}

public sealed class ObrentLayoutBCanvas
{
    public int width, height;
}

public sealed class ObrentLayoutBRegion
{
    public string? id;
    public List<float>? rect;
}

/// <summary>A box of the layout.</summary>
public sealed class ObrentLayoutBComponent
{
    public string id = "", regionId = "";

    /// <summary>"reserved-art-band", "world-slot", "reading" or "action"; all others are structure.</summary>
    public string role = "";

    /// <summary>x, y, width, height.</summary>
    public List<float>? rect;

    /// <summary>Where its text goes.</summary>
    public List<float>? readingFace;
    public float strokePx;

    /// <summary>Lower ones are drawn first.</summary>
    public int zIndex;
    public List<string>? occludes;

    /// <summary>Made up by the generator.</summary>
    public bool synthesized;
    public string? formula;

    public Rect Box => ObrentLayoutB.ToRect(rect!);
    public Rect Face => ObrentLayoutB.ToRect(readingFace!);
}

/// <summary>A rule of the generator, kept with the boxes that came of it.</summary>
public sealed class ObrentLayoutBRelation
{
    public string? id, type;
    public List<string>? componentIds;
    public float valuePx, tolerancePx;
}

/// <summary>Which box a part of the screen takes.</summary>
public sealed class ObrentLayoutBSlot
{
    public string key = "", componentId = "";
}
