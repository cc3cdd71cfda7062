/*
 * Sizes and places the flowing children, one axis at a time. On the way up MeasureFlow combines
 * what the children want, so their wanted sizes must be found first. On the way down this
 * element's own size and isSet must already be put; then ShareOut serves the axis on which the
 * children follow each other, and PutAcross the other one. ShareOut repeats Share until no child
 * meets a limit, and LineUp then turns the sizes into corners. Both ways end in Put, whose results
 * the children read when they arrange their own.
 */
namespace Engine;

// How the children that have no place of their own follow each other, inside border and padding.
public partial class Element
{
    /// <summary>In this round of sharing it can neither grow nor shrink any more.</summary>
    bool atLimit;

    bool Flows => Pin == null && Shown && !Resolved.Absolute;

    Insets Frame => Resolved.Border + Resolved.Padding;

    bool FollowEachOther(int axis) => Resolved.Row == (axis == 0);

    /// <summary>What all of them want together.</summary>
    float MeasureFlow(int axis)
    {
        bool follow = FollowEachOther(axis);
        float all = 0;
        foreach (Element child in children)
        {
            if (!child.Flows) continue;
            float length = child.Limit(axis, child.wanted[axis], null) + child.Resolved.Margin.Both(axis);
            // Lengths of 30 and 50 make 80 along the flow, but 50 across it.
            all = follow ? all + length : Math.Max(all, length);
        }
        return all;
    }

    void ShareOut(int axis)
    {
        float room = size[axis] - Frame.Both(axis);
        // The flags still hold the last sharing; a child left marked would be skipped and keep its
        // old size.
        foreach (Element child in children) child.atLimit = false;
        // This ends because each repeat has marked at least one more child, and marked ones are
        // not sized again.
        while (Share(axis, room)) { }
        LineUp(axis, room);
    }

    /// <summary>What is left over goes to those that grow, what is missing comes from those that shrink.</summary>
    /// <returns>Whether a child met its limit: then the others share again.</returns>
    bool Share(int axis, float room)
    {
        // Null when the size comes from the content: a share of it would then depend on itself.
        float? whole = isSet[axis] ? room : null;
        float free = room, grow = 0, shrink = 0;
        foreach (Element child in children)
        {
            if (!child.Flows) continue;
            if (!child.atLimit)
            {
                // Each round starts from the basis again, since the size still holds what the last
                // round gave or took.
                child.size[axis] = child.BasisTold(axis, whole) ?? child.wanted[axis];
                grow += child.Resolved.Grow;
                shrink += child.Resolved.Shrink * child.size[axis];
            }
            free -= child.size[axis] + child.Resolved.Margin.Both(axis);
        }

        // Growth factors that sum to less than 1 leave room over: 0.5 of 100 free gives 50.
        // Shrinking is weighted by size, and less is negative: two children of 200 with factor 1
        // in a room of 300 get -100 / 400 = -0.25, so each becomes 150.
        float more = free > 0 ? free / Math.Max(grow, 1) : 0, less = free < 0 && shrink > 0 ? free / shrink : 0;
        bool again = false;
        foreach (Element child in children)
        {
            if (!child.Flows || child.atLimit) continue;
            float length = child.size[axis] * (1 + child.Resolved.Shrink * less) + child.Resolved.Grow * more;
            child.size[axis] = child.Limit(axis, length, whole);
            // Limit returns the length untouched unless a bound applies, so the exact comparison
            // is enough.
            child.atLimit = child.size[axis] != length;
            again |= child.atLimit;
        }
        return again;
    }

    float? BasisTold(int axis, float? room) => Resolved.Basis.Of(room) ?? SizeTold(axis, room);

    void LineUp(int axis, float room)
    {
        float? whole = isSet[axis] ? room : null;
        float free = room;
        int count = 0;
        foreach (Element child in children)
        {
            if (!child.Flows) continue;
            free -= child.size[axis] + child.Resolved.Margin.Both(axis);
            count++;
        }
        (float before, float between) = Gaps(Resolved.Along, free, count);
        float at = Frame.Before(axis) + before;
        foreach (Element child in children)
        {
            if (!child.Flows) continue;
            Insets margin = child.Resolved.Margin;
            // Decides whether the child's own children may take shares of its size.
            bool set = child.BasisTold(axis, whole) != null || isSet[axis] && child.Resolved.Grow > 0;
            child.Put(axis, at + margin.Before(axis), child.size[axis], set);
            at += child.size[axis] + margin.Both(axis) + between;
        }
    }

    static (float Before, float Between) Gaps(Along along, float free, int count)
    {
        // With 60 free and three children, Between puts 30 between them, Around 20 with 10 before
        // the first, Evenly 15 everywhere.
        float between = along switch
        {
            Along.Between when count > 1 => free / (count - 1),
            Along.Around => free / count,
            Along.Evenly => free / (count + 1),
            _ => 0,
        };
        // Missing room never makes children overlap, but Center and End still use the negative
        // rest and begin before the frame.
        between = Math.Max(between, 0);
        float before = along switch
        {
            Along.Center => free / 2,
            Along.End => free,
            Along.Around => between / 2,
            Along.Evenly => between,
            _ => 0,
        };
        return (before, between);
    }

    /// <summary>On the other axis each child has all the room for itself.</summary>
    void PutAcross(int axis)
    {
        Insets frame = Frame;
        float room = size[axis] - frame.Both(axis);
        foreach (Element child in children)
        {
            if (!child.Flows) continue;
            Insets margin = child.Resolved.Margin;
            float free = room - margin.Both(axis);
            float? whole = isSet[axis] ? room : null, told = child.SizeTold(axis, whole);
            bool stretch = told == null && Resolved.Across == Across.Stretch;
            float length = child.Limit(axis, told ?? (stretch ? free : child.Fitting(axis, free)), whole);
            // With 100 free, a length of 40 and Center, the child starts 30 further in.
            float at = frame.Before(axis) + margin.Before(axis) + (free - length) * ShareBefore(axis);
            child.Put(axis, at, length, told != null || stretch && isSet[axis]);
        }
    }

    /// <summary>How much of the free room lies before a child that is alone on this axis.</summary>
    float ShareBefore(int axis) => FollowEachOther(axis)
        ? Resolved.Along switch { Along.Start or Along.Between => 0, Along.End => 1, _ => 0.5f }
        : Resolved.Across switch { Across.Center => 0.5f, Across.End => 1, _ => 0 };
}
