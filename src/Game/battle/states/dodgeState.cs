namespace Game;

/// <summary>Dodges more blows.</summary>
public class dodgeState : StateBase
{
    /// <summary>Per 10,000.</summary>
    public int Effect { get; protected set; }

    public void setState(int nSkillID, int nEffect, float fTime, bool showCD)
    {
    }
}
