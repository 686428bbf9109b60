namespace Game;

/// <summary>Raises or lowers both defences.</summary>
public class defenseState : StackedState
{
    /// <param name="actor">The caster.</param>
    /// <param name="nParma">What is added, per 10,000; a negative number lowers.</param>
    /// <param name="needBuff">Without effect.</param>
    /// <param name="refreshTime">Takes the place of what the same caster and skill gave before.</param>
    public void setState(
        ActorBase? actor, int nSkillID, float nParma, float effectTime, bool isHalo, bool needBuff, bool refreshTime)
    {
        bHalo = isHalo;
        if (!Admits(nParma < 0 ? StateKind.Debuff : StateKind.Buff))
            return;
        var end = Now + effectTime;
        var key = new ModifierKey(actor?.Object.Id ?? 0, nSkillID);
        if (refreshTime)
            Modifiers.Renew(key, end);
        else
            Modifiers.Note(key, end);
        (nParma > 0 ? mBuffDict : mDebuffDict).Add(end, 1 + nParma / 10000);
        if (nSkillID > 0)
            IsDebuffState = nParma <= 0;
        Begin(nParma > 0 ? StateKind.Buff : StateKind.Debuff, effectTime, nSkillID);
        Apply();
    }

    public bool IsAdd() => mBuffDict.Sum >= mDebuffDict.Sum;

    protected override void Apply()
    {
        if (!Actor!.mIsAlive)
            return;
        var sheet = Actor.Info;
        sheet.PhysicsDefend = Math.Max(1, (int)(sheet.RealPhysicsDefend * Modifiers.Factor));
        sheet.MagicDefend = Math.Max(1, (int)(sheet.RealMagicDefend * Modifiers.Factor));
    }

    protected override void Undo()
    {
        var sheet = Actor!.Info;
        (sheet.PhysicsDefend, sheet.MagicDefend) = (sheet.RealPhysicsDefend, sheet.RealMagicDefend);
    }
}
