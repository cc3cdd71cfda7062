namespace Engine;

/// <summary>A tree of elements that is written down in a ".ui.json" file instead of code.</summary>
public sealed class Document
{
    static readonly Dictionary<string, Func<Element>> kinds = new()
    {
        [""] = () => new Element(),
        ["Label"] = () => new Label(),
        ["Button"] = () => new Button(),
        ["Slider"] = () => new Slider(),
        ["Scroll"] = () => new Scroll(),
    };

    readonly DocumentNode top;

    Document(DocumentNode top) => this.top = top;

    internal static Document Read(string text)
    {
        DocumentNode top = Json.Read<DocumentNode>(text)!;
        top.Check();
        return new Document(top);
    }

    /// <summary>New elements with every call.</summary>
    public Element Build() => top.Build();

    /// <summary>An element as it is written.</summary>
    sealed class DocumentNode
    {
        /// <summary>"Label", "Button", "Slider" or "Scroll"; empty: a plain element.</summary>
        public string kind = "";
        public string name = "", text = "";
        public string[] classes = [];
        public DocumentNode[] children = [];

        public void Check()
        {
            if (!kinds.ContainsKey(kind))
                throw new FormatException($"\"{name}\" is a \"{kind}\"; known are {string.Join(", ", kinds.Keys.Skip(1))}");
            foreach (DocumentNode child in children) child.Check();
        }

        public Element Build()
        {
            Element element = kinds[kind]();
            element.Name = name;
            foreach (string cls in classes) element.SetClass(cls);
            if (element is Label label) label.Text = text;
            foreach (DocumentNode child in children) element.Add(child.Build());
            return element;
        }
    }
}
