using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero in one of the rows above a battle against other players.</summary>
public abstract class BattleIcon : Component
{
    public Image? mHeroIconImage;
    public Image? mLifeImage;

    /// <summary>Marks a hero who has fallen.</summary>
    public SceneObject? mDeathStateObj;

    /// <summary>−1 while the icon is free.</summary>
    public int CardID { get; private set; } = -1;

    /// <summary>The index on the battle server; −1 while the hero isn't in the fight.</summary>
    protected int Index { get; set; } = -1;

    /// <param name="theCardID">−1 hides the icon.</param>
    public void Attach(int theCardID, int actorIndex, bool isDeath)
    {
        Object.SetActive(theCardID != -1);
        if (theCardID == -1)
            return;
        (CardID, Index) = (theCardID, actorIndex);
        mHeroIconImage.Show(HeroLook.Of(theCardID).Head);
        UpdateLife(1);
        SetDeathState(isDeath);
    }

    public void Clear()
    {
        (CardID, Index) = (-1, -1);
        mHeroIconImage.Show(null);
        UpdateLife(1);
    }

    /// <param name="lifePercent">From 0 to 1.</param>
    public void UpdateLife(float lifePercent)
    {
        SetDeathState(lifePercent <= 0);
        if (lifePercent > 0)
            mLifeImage?.FillAmount = lifePercent;
    }

    public virtual void SetDeathState(bool isDeath)
    {
        mDeathStateObj?.SetActive(isDeath);
        mLifeImage?.SetActive(!isDeath);
        mHeroIconImage?.Look = isDeath ? Looks.Grey : null;
    }
}
