using Engine;

namespace Game;

/// <summary>Heals a tenth of the life once a second near a fountain.</summary>
public class SpringHealState : PulsingState
{
    private PlacedActor spring;
    private Routine? pulse;

    /// <summary>The fountain.</summary>
    public ActorBase? Spring => spring.Actor;

    /// <summary>Lets a heal that runs go on for so long.</summary>
    public void setState(ActorBase spring, float stateTime)
    {
        this.spring = new PlacedActor(spring);
        Begin(StateKind.Buff, stateTime);
        if (pulse is not { IsEnded: false })
            pulse = Run(Pulse(1));
    }

    protected override void OnPulse()
    {
        if (Spring is { } healer)
            Actor?.onHeal(healer, Actor.Info.MaxLife / 10, false, false, true);
    }
}
