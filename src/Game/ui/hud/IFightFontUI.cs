using Engine;

namespace Game;

/// <summary>The numbers and life bars over the units of a battle.</summary>
public interface IFightFontUI
{
    /// <summary>Makes the life bar of a unit and hands it over.</summary>
    void setLifeBar(SceneObject target, bool isHero, bool isRed, bool isBoss, ClientCore.Card.CampType campType);

    /// <summary>A skill's number.</summary>
    void setDamage(int nDamage, SceneObject target, bool bCritical);

    /// <summary>The smaller one of a blow.</summary>
    void setSmallDamage(int nDamage, SceneObject target, bool bCritical);

    void setSelfHitDamage(int nDamage, SceneObject target, bool bCritical);

    void setHeal(int nHeal, SceneObject target, bool bCritical);

    void setMiss(SceneObject target);

    /// <param name="nType">0 for gold, 1 for gems, 2 for items, 3 for the experience of towers.</param>
    void setInfo(int nType, int nNum, SceneObject target);
}
