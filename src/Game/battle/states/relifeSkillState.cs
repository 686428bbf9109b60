namespace Game;

/// <summary>Heals at once and then once a second until a hit breaks it. Each start heals beside the others.</summary>
public class relifeSkillState : PulsingState
{
    private int mHealingNum;

    public void setState(float effectTime, int healingNum)
    {
        if (!IsDecidedHere())
            return;
        mHealingNum = healingNum;
        Begin(StateKind.Buff, effectTime);
        Run(Pulse(1));
    }

    protected override void OnPulse() => Actor?.onHeal(Actor, mHealingNum, false, false, true);
}
