namespace Engine;

// What a sheet says about an element.
public partial class Element
{
    (Sheet? Sheet, string Name, int Classes) ruledBy = (null, "", 0);
    int ruleChanges;

    /// <summary>For this element and all that hangs in it, instead of the sheet further up. It takes effect with the next layout.</summary>
    public Sheet? Sheet { get; set; }

    /// <summary>Holds where code has set nothing; null: the sheet does not speak of this element.</summary>
    internal Style? Rules { get; private set; }

    /// <summary>Grows whenever the look of the box or the text may have changed.</summary>
    int StyleChanges => Style.Changes + ruleChanges;

    /// <summary>Names and classes may change at any time, so each layout asks again.</summary>
    internal void FollowSheet(Sheet? above)
    {
        Sheet? sheet = Sheet ?? above;
        if (sheet != ruledBy.Sheet || sheet != null && ruledBy != (sheet, Name, classChanges))
        {
            ruledBy = (sheet, Name, classChanges);
            Rules = sheet?.For(this);
            ruleChanges++;
        }
        foreach (Element child in children) child.FollowSheet(sheet);
    }
}
