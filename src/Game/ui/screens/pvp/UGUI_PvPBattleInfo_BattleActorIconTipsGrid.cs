using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero of the player's team in a death match, and whether his fights are over.</summary>
public sealed class UGUI_PvPBattleInfo_BattleActorIconTipsGrid : UGUI_BaseHeroTipsGrid
{
    public SceneObject mDeathStateObj = null!;

    /// <summary>Marks a hero who rests after a row of wins.</summary>
    public SceneObject mWinningStreakObj = null!;

    /// <param name="theActorInfo">None for an empty place.</param>
    /// <param name="theDeathReason">0 for a fall, else a row of wins.</param>
    public void AttachByActorInfo(BattleGame.ActorInfo? theActorInfo, bool theDeathState, int theDeathReason)
    {
        Object.SetActive(theActorInfo is not null);
        if (theActorInfo is null)
            return;
        Attach(theActorInfo);
        mDeathStateObj.SetActive(theDeathState && theDeathReason == 0);
        mWinningStreakObj.SetActive(theDeathState && theDeathReason != 0);
        mIconImage?.Look = theDeathState ? Looks.Grey : null;
    }
}
