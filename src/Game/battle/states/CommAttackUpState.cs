namespace Game;

/// <summary>Keeps a number by which the attack is raised, for whoever reads it.</summary>
public class CommAttackUpState : StateBase
{
    public int AddNum { get; set; }

    /// <param name="caster">Who shows the icon.</param>
    public void SetState(ActorBase caster, int skillid, float fTime, int addNum)
    {
        if (!Admits(StateKind.Buff))
            return;
        AddNum = addNum;
        caster.addBuffToList(skillid, fTime, false, true);
        Begin(StateKind.Buff, fTime);
    }

    public override void subBuffByPercent(float percent) => Shorten(percent);
}
