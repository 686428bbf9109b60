/*
 * Fills one cell of a team with a lock mark and the hero of a card, which counts as present only
 * when its CardID is above 0.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A place in a team, with the hero who has taken it.</summary>
public sealed class UGUI_PvPBattle_TeamRoomsPerTeamFightHeroTipsGrid : UGUI_BaseHeroTipsGrid
{
    public SceneObject mLockStateObj = null!;
    public SceneObject mFightHeroIconInfoObj = null!;

    public void Attach(FightGame.CardInfo? cardInfo, bool isLockState)
    {
        mLockStateObj.SetActive(isLockState);
        mFightHeroIconInfoObj.SetActive(cardInfo is { CardID: > 0 });
        // An empty place skips Setup and relies on the icon object being hidden.
        if (cardInfo is { CardID: > 0 })
            Setup(cardInfo.CardID, quality: cardInfo.Quality, level: cardInfo.Level, star: cardInfo.Star);
    }
}
