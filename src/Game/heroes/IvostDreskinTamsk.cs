using ClientCore;
using Engine;

namespace Game;

/// <summary>Charges like his rams, stomps until nobody stands, and chips armour with every hit.</summary>
public sealed class IvostDreskinTamsk : ChargerKit
{
    public IvostDreskinTamsk()
    {
        HitPool = "IvostDreskinTamsk";
        Skills =
        [
            new(2, onDoubleEdge) { Range = 4, Mark = AimMark.Half },
            new(3, onStampede) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true },
            new(10, onHoofStomp) { Range = 4.5f, Mark = AimMark.Circle },
        ];
    }

    public void onDoubleEdge()
    {
        var skill = mSkillDict[2];
        Strike(skill, Enemies(skill.Range, 120, withTowers: true), ShowHit, checkPassiveSkill);
    }

    public void onSkill2Buff() => StrikeWithSecondEdge(checkPassiveSkill);

    public void onStampede() => StrikeNearest(checkPassiveSkill);

    public void startRush() => Charge(mSkillDict[3].Range, mSkillDict[3].EffectRange, Trample);

    public void onHoofStomp()
    {
        var skill = mSkillDict[10];
        Shake(0.2f, 0.4f, 3);
        foreach (var enemy in Enemies(skill.Range, withTowers: true))
        {
            Stun(enemy, skill);
            Hit(enemy, skill);
            ShowHit(enemy);
            checkPassiveSkill(enemy);
        }
    }

    /// <summary>The other hoof, which stuns nobody.</summary>
    public void onHoofStompEx()
    {
        var skill = mSkillDict[10];
        Shake(0.2f, 0.4f, 3);
        Strike(skill, Enemies(skill.Range, withTowers: true), ShowHit, checkPassiveSkill);
    }

    public void playDoubleEdgeEffect() => Show(mDoubleEdgeObject, 3);

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow) => checkPassiveSkill(target);

    private void Trample(ActorBase enemy)
    {
        var skill = mSkillDict[3];
        Shake(0.2f, 0.4f, 3);
        if (skill.EffectTime > 0)
            Stun(enemy, skill);
        Hit(enemy, skill, push: 2);
        checkPassiveSkill(enemy);
    }

    /// <summary>May lower the defence of whom he hit.</summary>
    private void checkPassiveSkill(ActorBase target)
    {
        if (onHeroPassiveSkill() && mSkillDict[4] is var skill && Rolls(skill))
            Weaken(target, skill);
    }

    private void checkPassiveSkill(ActorBase target, Skill struckWith) => checkPassiveSkill(target);
}
