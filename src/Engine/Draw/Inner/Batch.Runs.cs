/*
 * Turns the order of drawing into index and instance buffers, then into draw calls. Upload has to
 * come before DrawRuns: it puts the indices of the item at place i at i * 6 and moves the meshes'
 * instances into the same order, so that neighbours which join are one unbroken range. DrawRuns
 * walks that order, lets DrawStill replace the still run, and holds marks back in waitingMarks
 * until DrawMarks is due.
 */
using System.Runtime.InteropServices;

namespace Engine;

// From the sorted items to as few draw calls as possible.
sealed unsafe partial class Batch
{
    /// <summary>
    /// Sprites that leave marks have their indices twice, the second time after all others. Marks are drawn only when
    /// a shader needs them: so one call draws those of many towers, even with plants between them.
    /// </summary>
    (int From, int To, int Texture) waitingMarks;

    void DrawRuns(ReadOnlySpan<int> numbers, Matrix4x4 viewProjection)
    {
        // The second copies begin after six indices for each item, at 60 for 10 items; an equal
        // From and To means that none wait.
        waitingMarks = (numbers.Length * 6, numbers.Length * 6, 0);
        (int stillFrom, int stillTo) = stillRun;
        for (int from = 0, to; from < numbers.Length; from = to)
        {
            if (from == stillFrom && from < stillTo)
            {
                DrawStill(numbers, from, to = stillTo, viewProjection);
                continue;
            }
            ref Item first = ref items[numbers[from]];
            for (to = from + 1; to < numbers.Length && Joins(first, items[numbers[to]]);) to++;
            // One call binds one texture, so marks of another texture must go out before this
            // run's are added.
            if (first.Surface.Material.Shader.Marks >= Marks.Needs || first.LeavesMarks && first.Surface.Texture != waitingMarks.Texture)
                DrawMarks(viewProjection);
            // Upload appended the copies in this same order: 3 sprites move To from 60 to 78.
            if (first.LeavesMarks)
                waitingMarks = waitingMarks with { To = waitingMarks.To + 6 * (to - from), Texture = first.Surface.Texture };
            if (surfaces.Use(first.Surface, viewProjection)) Draw(numbers[from..to], from);
        }
    }

    void DrawMarks(Matrix4x4 viewProjection)
    {
        (int from, int to, int texture) = waitingMarks;
        if (from == to) return;
        surfaces.UseMarks(texture, viewProjection);
        sprites.Draw(from, to - from, placesBuffer, 0, 1);
        waitingMarks.From = to;
        Calls++;
    }

    /// <param name="from">The place of the first one in the order.</param>
    void Draw(ReadOnlySpan<int> run, int from)
    {
        ref Item first = ref items[run[0]], last = ref items[run[^1]];
        if (first.Mesh == null) sprites.Draw(from * 6, run.Length * 6, placesBuffer, 0, 1);
        else
        {
            // Meshes with 2, 1 and 4 places from place 1 on begin at 1, 3 and 4: 4 + 4 - 1 = 7
            // instances.
            int times = last.FirstPlace + last.Times - first.FirstPlace;
            first.Mesh.On(renderer).Draw(0, first.Mesh.Indices, placesBuffer, first.FirstPlace, times);
        }
        Calls++;
    }

    bool Joins(in Item first, in Item next) => first.Mesh == next.Mesh && surfaces.Same(first.Surface, next.Surface);

    void Upload()
    {
        ReadOnlySpan<int> numbers = order.Numbers;
        int end = numbers.Length * 6;
        placesInOrder.Clear();
        // Sprites are drawn with place 0, so this one must stay first.
        placesInOrder.Add(Instance.Plain);
        for (int i = 0; i < numbers.Length; i++)
        {
            if (items[numbers[i]].Mesh != null) PutPlacesInOrder(ref items[numbers[i]]);
            // Corners stay where the item's number puts them and only indices are sorted: item 5,
            // drawn third, has corners 20 to 23 at indices 12 to 17.
            int first = numbers[i] * 4;
            Span<int> two = indices.AsSpan(i * 6, 6);
            two[0] = first;
            two[1] = first + 1;
            two[2] = first + 2;
            two[3] = first;
            two[4] = first + 2;
            two[5] = first + 3;
            if (!items[numbers[i]].LeavesMarks) continue;
            // The array therefore needs room for up to 12 indices an item.
            two.CopyTo(indices.AsSpan(end));
            end += 6;
        }
        sprites.Write(vertices.AsSpan(0, numbers.Length * 4), indices.AsSpan(0, end));
        Gl.BindBuffer(Gl.ArrayBuffer, placesBuffer);
        fixed (Instance* data = CollectionsMarshal.AsSpan(placesInOrder))
            Gl.BufferData(Gl.ArrayBuffer, placesInOrder.Count * sizeof(Instance), data, Gl.StreamDraw);
    }

    void PutPlacesInOrder(ref Item item)
    {
        int first = placesInOrder.Count;
        placesInOrder.AddRange(CollectionsMarshal.AsSpan(places).Slice(item.FirstPlace, item.Times));
        // From here on FirstPlace counts in placesInOrder, no longer in places, so a second pass
        // over the same item would copy the wrong slice.
        item = item with { FirstPlace = first };
    }
}
