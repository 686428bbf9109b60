/*
 * Shows the total level of all spirits and the bonuses tied to it. Each time the panel is enabled
 * it asks for the data, and OnGetCardSpiritGraphInfo fills one UGUI_HeroSpiritGraphElement for
 * every row.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What the levels of all spirits together bring.</summary>
public sealed partial class UGUI_HeroSpiritGraph : Component
{
    private readonly Scope whileShown = new();

    public Label totalLevel = null!;
    public GridLayout grid = null!;

    /// <summary>Copied for every row.</summary>
    public SceneObject temeplete = null!;

    public void onClickClose() => this.SetActive(false);

    protected override void OnEnable()
    {
        // Listening starts before the request, so that the answer can't come before its handler is
        // there.
        Listen(whileShown);
        GameUpdate.Instance.Client?.getCardSpiritGraphInfo();
    }

    protected override void OnDisable() => whileShown.Dispose();

    [Hears]
    private void OnGetCardSpiritGraphInfo(int total, List<Card.SpiritGraphAttrInfo> rows)
    {
        totalLevel.Text = $"{total}";
        UIManager.Instance.Fill(grid, temeplete, "row", rows, static (UGUI_HeroSpiritGraphElement line, Card.SpiritGraphAttrInfo row) => line.Attach(row));
    }
}
