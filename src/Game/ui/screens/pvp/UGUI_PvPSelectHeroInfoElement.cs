using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero whom the player can send into a death match.</summary>
public sealed class UGUI_PvPSelectHeroInfoElement : UGUI_BaseHeroTipsGrid
{
    /// <summary>Marks the hero whom the player looks at.</summary>
    public Image mChoice = null!;

    public BattleGame.ActorInfo? mActorInfo { get; private set; }

    /// <summary>Not chosen yet.</summary>
    public bool mIsCanClick { get; private set; }

    public void Offer(BattleGame.ActorInfo hero)
    {
        mActorInfo = hero;
        Attach(hero);
        ChangeClick(true);
    }

    public void ChangeClick(bool isFree)
    {
        mIsCanClick = isFree;
        mIconImage?.Look = isFree ? null : Looks.Grey;
    }
}
