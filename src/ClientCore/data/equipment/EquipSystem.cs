namespace ClientCore;

public static partial class EquipSystem
{
    /// <summary>An attribute map whose count was handled before.</summary>
    public static void buildAttributes(this Wire w, IDictionary<MagicAttribute, int> attributes, int count) =>
        w.Pairs(attributes, count, static (w, ref key) => w.Enum32(ref key), static (w, ref value) => w.Int32(ref value));
}
