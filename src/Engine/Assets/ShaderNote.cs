namespace Engine;

/// <summary>"name.shader.json": a shader, with the files beside it that hold its code.</summary>
sealed class ShaderNote
{
    public string name = "", fragment = "";

    /// <summary>The file of a function that moves the points of a picture; null: they stay.</summary>
    public string? bend;
    public string blend = nameof(Blend.Alpha), marks = nameof(Marks.None);
    public bool wholeTexture;

    public static Shader? Read(string file)
    {
        if (Json.Read<ShaderNote>(File.ReadAllText(file)) is not { } note) return null;
        string Code(string name) => File.ReadAllText(Path.Combine(Path.GetDirectoryName(file)!, name));
        string fragment = note.fragment == "" ? ShaderProgram.Source("sprite.frag") : Code(note.fragment);
        return new Shader(note.name, fragment, note.bend == null ? null : Code(note.bend))
        {
            Blend = Enum.Parse<Blend>(note.blend),
            Marks = Enum.Parse<Marks>(note.marks),
            WholeTexture = note.wholeTexture,
        };
    }
}

/// <summary>"name.material.json": a shader by its path, "" for the usual one, and what the material changes.</summary>
sealed class MaterialNote
{
    public string shader = "";

    /// <summary>One number or four for each name.</summary>
    public Dictionary<string, float[]> values = [];
    public string? blend;
    public int queue = Material.UsualQueue;

    public static Material? Read(string file, string path)
    {
        if (Json.Read<MaterialNote>(File.ReadAllText(file)) is not { } note) return null;
        Shader shader = note.shader == "" ? Shader.Default
            : Assets.Load<Shader>(note.shader) ?? throw new FormatException($"there is no shader {note.shader}");
        Material material = new(shader, Path.GetFileName(path)) { Queue = note.queue };
        if (note.blend != null) material.Blend = Enum.Parse<Blend>(note.blend);
        foreach ((string name, float[] numbers) in note.values)
        {
            if (numbers.Length == 1) material.Values.Set(new Uniform(name), numbers[0]);
            else material.Values.Set(new Uniform(name), new Vector4(numbers));
        }
        return material;
    }
}
