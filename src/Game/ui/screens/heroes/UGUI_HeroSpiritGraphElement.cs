using ClientCore;
using Engine;

namespace Game;

/// <summary>A bonus for heroes of a role, or for all, and the level of all spirits together that brings it.</summary>
public sealed class UGUI_HeroSpiritGraphElement : Component
{
    public Label attribute_0 = null!;
    public Label attribute_1 = null!;
    public Label condition = null!;
    public SceneObject activeAlready = null!;

    public void Attach(Card.SpiritGraphAttrInfo row)
    {
        var who = row.SubType == Card.SubType.ST_Unknown ? "All" : Card.getSubTypeString(row.SubType);
        UIManager.Instance.Fill([attribute_0, attribute_1], [.. row.Attrs], (Label line, KeyValuePair<MagicAttribute, int> bonus) =>
            line.Text = $"{who} heroes {UGUI_HeroEquipBagUI.GetEquipValueStr(bonus.Key, bonus.Value, "<color=#f3eedb>")}");
        condition.Text = row.Enabled ? $"<color=#fff000>Spirit level {row.TotalLevel} reached</color>" : $"Needs spirit level {row.TotalLevel}";
        activeAlready.SetActive(row.Enabled);
    }
}
