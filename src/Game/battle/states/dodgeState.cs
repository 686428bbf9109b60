namespace Game;

/// <summary>Dodges more blows.</summary>
public class dodgeState : StateBase
{
    /// <summary>Per 10,000.</summary>
    public int Effect { get; private set; }

    /// <summary>Only a change of one that runs has to be accepted.</summary>
    public void setState(int nSkillID, int nEffect, float fTime, bool showCD)
    {
        if (mbStart && !Admits(nEffect < 0 ? StateKind.Debuff : StateKind.Buff))
            return;
        Effect = nEffect;
        if (nSkillID > 0)
            IsDebuffState = nEffect < 1;
        Begin(nEffect < 1 ? StateKind.Debuff : StateKind.Buff, fTime, nSkillID, false, showCD);
    }
}
