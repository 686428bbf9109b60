using ClientCore;
using Engine;

namespace Game;

/// <summary>One of those who are about to fight; its place stays empty where a team is smaller.</summary>
public sealed class UGUI_PvPBattle_BattleCountDownPageTipsGrid : UGUI_BaseHeroTipsGrid
{
    private Image mHead = null!;

    /// <summary>Shows heroes of a stage down to the waist.</summary>
    private Image mHalfBody = null!;
    private Label mBattleMemberNameLabel = null!;
    private Label mFightingCapacityLabel = null!;

    /// <summary>Shows a player by the hero that stands for him.</summary>
    public void SelfAttach(BattleGame.FighterInfo? f)
    {
        if (IsThere(f, f?.Name, f?.BattlePoint))
            Attach(f!);
    }

    /// <summary>Shows a hero of a player.</summary>
    public void AttachByActorInfo(BattleGame.ActorInfo? a)
    {
        if (IsThere(a, HeroLook.Of(a?.ID ?? -1).Name, a?.BattlePoint))
            Attach(a!);
    }

    public void AttachByTower(Card? card)
    {
        if (IsThere(card, card?.Name, card?.BattlePoint, isLarge: true))
            AttachByVS(card!);
    }

    private bool IsThere(object? who, string? name, int? power, bool isLarge = false)
    {
        Object.SetActive(who is not null);
        mIconImage = isLarge ? mHalfBody : mHead;
        mHead.SetActive(!isLarge);
        mHalfBody.SetActive(isLarge);
        mBattleMemberNameLabel.Text = Label.Plain(name ?? "");
        mFightingCapacityLabel.Text = $"Vemt: {power:N0}";
        return who is not null;
    }
}
