namespace ClientCore;

/// <summary>The bonus that a hero gets once everything worn has reached a level, and the next such bonus.</summary>
/// <typeparam name="T">The ways in which the pieces can grow.</typeparam>
public abstract class MasterInfo<T> : IRecord where T : struct, Enum
{
    public T Type;

    /// <summary>The level that every piece needs for the next bonus.</summary>
    public int Value;
    public int HalidomNum;
    public bool Max;

    /// <summary>The title; the master's level stands behind a "|".</summary>
    public string OldName = "";
    public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
    public string NewName = "";
    public OrderedDictionary<MagicAttribute, int> NewAttributes = [];

    public void Sync(Wire w)
    {
        w.Enum8(ref Type);
        w.Byte(ref Value);
        w.Byte(ref HalidomNum);
        w.Bool(ref Max);
        var oldName = w.Length32(OldName);
        var newName = w.Length32(NewName);
        var oldAttributes = w.Count8(OldAttributes);
        var newAttributes = w.Count8(NewAttributes);
        w.Text(ref OldName, oldName);
        w.buildAttributes(OldAttributes, oldAttributes);
        w.Text(ref NewName, newName);
        w.buildAttributes(NewAttributes, newAttributes);
    }
}
