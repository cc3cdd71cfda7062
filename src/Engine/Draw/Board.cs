namespace Engine;

/// <summary>Draws what the scene's views show, and owns all that lies on the graphics card for it.</summary>
internal sealed class Board(int pageSize = 4096) : IDisposable
{
    public readonly Atlas Atlas = new(pageSize);
    public readonly Batch Batch = new();

    public void Draw(Camera camera)
    {
        // All views in one flat list, the oldest first: no walk through the scene's tree.
        foreach (View view in View.All)
            if (view.On)
                view.Draw(this);

        Rect seen = camera.View;
        Batch.Draw(Matrix4x4.CreateOrthographicOffCenter(seen.X, seen.Right, seen.Y, seen.Bottom, -1, 1));
    }

    public void Dispose()
    {
        Batch.Dispose();
        Atlas.Dispose();
    }
}
