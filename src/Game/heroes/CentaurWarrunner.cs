namespace Game;

/// <summary>Runs everybody down, and every blow that lands gives him breath.</summary>
public sealed class CentaurWarrunner : ChargerKit
{
    public CentaurWarrunner()
    {
        HitPool = "CentaurWarrunner";
        Skills =
        [
            new(2, onDoubleEdge) { Range = 4, Mark = AimMark.Half },
            new(3, onStampede) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true },
            new(10, onHoofStomp) { Range = 4.5f, Mark = AimMark.Half },
        ];
    }

    public void onDoubleEdge()
    {
        var skill = mSkillDict[2];
        Strike(skill, Enemies(skill.Range, 120, withTowers: true), ShowHit);
    }

    public void onSkill2Buff() => StrikeWithSecondEdge();

    public void onStampede() => StrikeNearest();

    public void startRush() => Charge(mSkillDict[3].Range, 3, Trample);

    public void onHoofStomp() => Stomp(120);

    /// <summary>The other hoof strikes all around.</summary>
    public void onHoofStompEx() => Stomp(360);

    public void playDoubleEdgeEffect() => Show(mDoubleEdgeObject, 3);

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (mSkillDict.TryGetValue(4, out var skill))
            Heal(this, ShareOf(Info.MaxLife, skill));
    }

    private void Stomp(float angle)
    {
        var skill = mSkillDict[10];
        Shake(0.2f, 0.4f, 3);
        Strike(skill, Enemies(skill.Range, angle, withTowers: true), ShowHit);
    }

    private void Trample(ActorBase enemy)
    {
        Shake(0.2f, 0.4f, 3);
        Hit(enemy, mSkillDict[3], push: 4);
    }
}
