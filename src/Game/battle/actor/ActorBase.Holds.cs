namespace Game;

// What holds the unit and what protects it. Each has an owner, who ends his own and nobody else's.
public partial class ActorBase
{
    /// <summary>The unit may take steps.</summary>
    public bool mCanMove { get => !now.Holds.Have(Held.Still); set => now.Holds.Write(Held.Still, !value); }

    /// <summary>The unit may attack and cast.</summary>
    public bool mCanAttack { get => !now.Holds.Have(Held.Peaceful); set => now.Holds.Write(Held.Peaceful, !value); }

    /// <summary>Others may choose the unit as a target.</summary>
    public bool mCanAttach { get => !now.Holds.Have(Held.OutOfReach); set => now.Holds.Write(Held.OutOfReach, !value); }

    public bool mIsPhysicalImmune { get => now.Holds.Have(Held.PhysicalImmune); set => now.Holds.Write(Held.PhysicalImmune, value); }

    public bool mIsSkillImmune { get => now.Holds.Have(Held.SkillImmune); set => now.Holds.Write(Held.SkillImmune, value); }

    public bool mIsStateImmune { get => now.Holds.Have(Held.StateImmune); set => now.Holds.Write(Held.StateImmune, value); }

    public bool mIsAllStateImmune { get => now.Holds.Have(Held.AllImmune); set => now.Holds.Write(Held.AllImmune, value); }

    public bool CanMove { get => mCanMove; set => mCanMove = value; }

    public bool CanAttack { get => mCanAttack; set => mCanAttack = value; }

    public bool CanAttach { get => mCanAttach; set => mCanAttach = value; }

    /// <summary>Held by the dungeon until others come: the unit does nothing, and nobody may choose it.</summary>
    public bool mTraped
    {
        get => now.Trap is not null;
        set
        {
            now.Trap?.Dispose();
            now.Trap = value ? Hold(Held.Helpless | Held.OutOfReach) : null;
        }
    }

    /// <summary>
    /// Holds the unit until the result is disposed, however many others hold it, too. What it does goes on:
    /// <see cref="Interrupt"/> ends that.
    /// </summary>
    public IDisposable Hold(Held what) => now.Holds.Take(what);

    /// <summary>Ends the unit's run and whatever it casts.</summary>
    public void Interrupt()
    {
        onCastEnd();
        ActingKey = -1;
        RunStop();
        StopAIMove();
    }

    // For scripts and the tutorial: all who call these hold the unit as one.
    public void setMove(bool canMove)
    {
        mCanMove = canMove;
        if (canMove)
            return;
        RunStop();
        StopAIMove();
    }

    public void setAttack(bool canAttack)
    {
        mCanAttack = canAttack;
        if (canAttack)
            return;
        onCastEnd();
        ActingKey = -1;
    }
}
