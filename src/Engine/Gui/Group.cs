namespace Engine;

/// <summary>Controls that are laid out together. It ends with its "using".</summary>
public readonly struct Group : IDisposable
{
    public void Dispose() => Gui.Close();
}
