using ClientCore;
using static ClientCore.SystemOnOffManager;

namespace World;

/// <summary>What players meet wherever they fight for places: attempts, pauses, and rivals on offer.</summary>
/// <param name="name">Begins the keys of what is remembered.</param>
/// <param name="attempts">What a fight is paid with.</param>
/// <param name="offered">How many rivals there are to choose from.</param>
public abstract class PlaceFights(Resident player, string name, ESystemOnOffType gate, AttributeType attempts, int offered) : Feature(player)
{
    protected const int MostHeroes = 6;

    protected NReward Attempt { get; } = new(attempts, 1);

    protected string UUID => State.Player.UUID;

    /// <summary>None in a world without this mode.</summary>
    protected abstract PlaceRules? Rules { get; }

    protected abstract PlaceLife Life { get; }

    protected bool IsOpen => Rules is not null && Player.HasOpened(gate);

    /// <summary>The seconds until the next fight.</summary>
    protected int Pause => Player.SecondsLeft(PauseKey);

    /// <summary>Today's attempts were given to the player already.</summary>
    protected bool AreAttemptsNew => Player.Today(AttemptsKey) > 0;

    private string PauseKey => $"{name} pause";

    private string AttemptsKey => $"{name} attempts";

    /// <summary>A game that has just been started fights no more. What it has left is lost, and both sides read of it.</summary>
    public void Arrive()
    {
        if (Player.Feature<Battles>().LeftOpen(name) is { } battle)
            GiveUp(battle.UUID);
    }

    protected abstract void GiveUp(string battle);

    protected void Rest() => State.EndTimes[PauseKey] = World.Clock.Now + TimeSpan.FromMinutes(Rules!.Pause);

    protected void EndRest() => State.EndTimes.Remove(PauseKey);

    protected void RenewAttempts()
    {
        if (!IsOpen || AreAttemptsNew)
            return;
        Player.CountToday(AttemptsKey);
        Player.Change(attempts, Math.Max(0, Rules!.Attempts - Player.Has(Attempt)));
    }

    /// <summary>The player's place, with rivals around it and the best one up to date.</summary>
    protected int Enter(Standing standing)
    {
        var place = standing.Enter(Player);
        Life.Best = Life.Best < 0 ? place : Math.Min(Life.Best, place);
        if (Life.Rivals.Count == 0 || Life.Rivals.Exists(uuid => standing.PlaceOf(uuid) < 0))
            Life.Rivals = standing.RivalsOf(UUID, offered, World.Random);
        return place;
    }
}
