namespace Game;

/// <summary>Changes how often the unit's blows land. Only the latest change counts.</summary>
public abstract class AimState : StateBase
{
    /// <summary>Per 10,000.</summary>
    public int Effect { get; private set; }

    public void setState(int nSkillID, int nEffect, float fTime)
    {
        var gain = GainOf(nEffect);
        if (!IsDecidedHere() || gain < 0 && !Admits(StateKind.Debuff))
            return;
        Effect = nEffect;
        Begin(gain > 0 ? StateKind.Buff : StateKind.Debuff, fTime, nSkillID);
    }

    /// <summary>Above 0 when the change helps the unit.</summary>
    protected abstract int GainOf(int effect);
}
