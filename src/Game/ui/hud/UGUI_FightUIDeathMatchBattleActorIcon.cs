using Engine;

namespace Game;

/// <summary>A hero of a death match, where one fights after the other.</summary>
public sealed class UGUI_FightUIDeathMatchBattleActorIcon : Component
{
    public Image? mHeroIconImage;

    /// <summary>Marks a hero who has fallen.</summary>
    public SceneObject? mDeathStateObj;

    /// <summary>Marks a hero who rests after a row of wins.</summary>
    public SceneObject? mWinningStreakObj;

    /// <param name="theCardID">−1 hides the icon.</param>
    /// <param name="theDaathReason">0 for a fall, else a row of wins.</param>
    public void Attach(int theCardID, bool isDeath, int theDaathReason)
    {
        Object.SetActive(theCardID != -1);
        if (theCardID == -1)
            return;
        mHeroIconImage.Show(HeroLook.Of(theCardID).Head);
        SetDeathState(isDeath, theDaathReason);
    }

    public void SetDeathState(bool isDeath, int theDeathReason)
    {
        mDeathStateObj?.SetActive(isDeath && theDeathReason == 0);
        mWinningStreakObj?.SetActive(isDeath && theDeathReason != 0);
        mHeroIconImage?.Look = isDeath ? Looks.Grey : null;
    }
}
