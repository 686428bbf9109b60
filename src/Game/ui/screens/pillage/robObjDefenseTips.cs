/*
 * Lists the defenders of a target with their summed strength, and names and pictures the owner
 * where the template has room for that.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Who defends somebody's mine.</summary>
public sealed class robObjDefenseTips : Component
{
    public Layout mDefenseGroup = null!;
    public UGUI_DungeonArray_HeroTipsGrid mDefenHeroElement = null!;
    public Label DefensePoint = null!;

    /// <summary>A template may leave out who it is.</summary>
    public UGUI_DungeonArray_HeroTipsGrid? mIconInfo;
    public Label? objName;

    public void Attach(PillageSystem.Target info)
    {
        UIManager.Instance.Fill(mDefenseGroup, mDefenHeroElement.Object, "hero", info.Cards, static (UGUI_DungeonArray_HeroTipsGrid cell, Card hero) => cell.Attach(hero, true));
        // An empty team gives 0.
        DefensePoint.Text = $"Vemt of the fighters: {info.Cards.Sum(static card => card.BattlePoint):N0}";
        objName.Show(Label.Plain(info.Name));
        // The first defender lends the owner a face; an empty team passes null.
        mIconInfo?.Attach(info.Cards.FirstOrDefault(), true);
        mIconInfo?.mLevelTextLabel.Show($"{info.Level}");
    }
}
