/*
 * Turns an item's attributes into short coloured text for a label, from one fixed table of colours
 * and letters; the bag tip and the growth page both use it.
 */
using ClientCore;
using Engine;

namespace Game;

public partial class UGUI_JewelUI
{
    private static readonly Dictionary<MagicAttribute, (string Color, string Letters)> letters = new()
    {
        [MagicAttribute.MA_Life] = ("#00FF61", "HP"),
        [MagicAttribute.MA_Attack] = ("#FF0000", "A"),
        [MagicAttribute.MA_PhysicsDefense] = ("#FFB900", "PD"),
        [MagicAttribute.MA_MagicDefense] = ("#00FF61", "MD"),
        [MagicAttribute.MA_Critical] = ("#0076FF", "C"),
        [MagicAttribute.MA_Hit] = ("#FB00FF", "H"),
        [MagicAttribute.MA_Dodge] = ("#FFFFFF", "D"),
    };

    /// <summary>Tells the attributes of an item in a few coloured letters.</summary>
    public static void setAttriText(Label? label, IReadOnlyDictionary<MagicAttribute, int> attributes)
    {
        if (label is null)
            return;
        // Attributes without letters drop out first, so the dot is missing only after the last one
        // shown: Life, then Attack, give "HP·" and "A".
        var known = attributes.Keys.Where(letters.ContainsKey).Select(static a => letters[a]).ToArray();
        label.HasTags = true;
        label.Text = string.Concat(known.Select((l, i) => $"<color={l.Color}>{l.Letters}{(i < known.Length - 1 ? "·" : "")}</color>"));
    }
}
