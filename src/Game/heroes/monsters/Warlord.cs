namespace Game;

/// <summary>Leads the camp: raises his axe, and whoever still stands near when it comes down flies.</summary>
public sealed class Warlord : HeroKit
{
    public Warlord()
    {
        mActorHeight = 2.6f;
        HitPool = "Warlord";
        Skills = [new(2, onSkill2) { Range = 5, Mark = AimMark.Circle, IsCastInPlace = true }];
    }

    public void onSkill2() => Strike(One, 360, push: One.EffectNumber, shake: Heavy, then: [ShowHit, Stun]);
}
