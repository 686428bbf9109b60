using ClientCore;

namespace World;

/// <summary>Starts the battles of all dungeons and books their results, each once.</summary>
public sealed class Battles(Resident player) : Feature(player)
{
    private const int Kept = 8;

    /// <summary>
    /// Begins a battle of whatever kind. Whoever begins one that is still open gets that one, perhaps because the answer was
    /// lost. Nothing is paid yet: attempts are taken when the result is booked.
    /// </summary>
    /// <param name="mode">Who settles it.</param>
    /// <param name="dungeon">Where it is fought, or</param>
    /// <param name="rival">whose team is.</param>
    public OpenBattle Open(string mode, int dungeon = 0, string rival = "")
    {
        var battle = State.Battles.Find(known => known.IsOpen && known.IsFor(mode) && (known.DungeonID, known.Rival) == (dungeon, rival))
            ?? new OpenBattle { UUID = World.NewUUID(mode), DungeonID = dungeon, Rival = rival };
        State.Battles.Remove(battle);
        State.Battles.Add(battle);
        if (State.Battles.Count > Kept)
            State.Battles.RemoveAt(0);
        return battle;
    }

    /// <summary>The battle of this mode that was begun last, if nobody has told its end; none otherwise.</summary>
    public OpenBattle? LeftOpen(string mode) => State.Battles.FindLast(known => known.IsFor(mode)) is { IsOpen: true } battle ? battle : null;

    /// <summary>Sets up a battle in a dungeon, and remembers it.</summary>
    /// <param name="mode">Who settles it.</param>
    /// <param name="level">The monsters' level; none for that of the dungeon's script.</param>
    public BattleData Begin(string mode, Dungeon dungeon, IReadOnlyCollection<Card> team, int? level = null)
    {
        var battle = Open(mode, dungeon.ID);
        battle.Team = [.. team.Select(static hero => hero.Index)];
        return BattleSetup.Make(battle.UUID, dungeon, World.Content.Get<DungeonScript>($"dungeons/{dungeon.ID}"), team, level);
    }

    /// <summary>
    /// The answer to a battle's result, or null when the mode has no such battle. It is booked once; a result that comes
    /// again gets the same answer again.
    /// </summary>
    public Reply? Settle(string mode, string uuid, Func<OpenBattle, Reply> book)
    {
        if (State.Battles.Find(known => known.UUID == uuid && known.IsFor(mode)) is not { } battle)
            return null;
        if (battle.IsOpen)
        {
            Wire w = new();
            Messages.Replies.Write(w, book(battle));
            battle.Answer = w.Written.ToArray();
        }
        return Messages.Replies.Read(new Wire(battle.Answer));
    }

    internal S2C_StartDungeon Start(C2S_StartDungeon request)
    {
        var dungeon = DungeonSet.Instance.getDungeon(request.DungeonID);
        var script = World.Content.Find<DungeonScript>($"dungeons/{dungeon.ID}");
        var team = Player.FindTeam(request.CardIndex, PlayerState.TeamSize);
        var mode = Player.ModeOf(dungeon.DungeonType);
        var result = script is null ? Dungeon.StartResult.SR_NotOpen
            : team.Count == 0 ? Dungeon.StartResult.SR_MemberError
            : mode?.Check(dungeon, team) ?? Dungeon.StartResult.SR_NotOpen;
        S2C_StartDungeon reply = new() { Result = result, DungeonID = request.DungeonID };
        if (result != Dungeon.StartResult.SR_Ok)
            return reply;

        reply.TimeLimitation = dungeon.TimeLimitation;
        reply.Conditions = script!.Stars;
        reply.BattleData = Begin("battle", dungeon, Player.Supported(team), mode!.LevelOf(dungeon));
        return reply;
    }

    internal Reply Finish(C2S_FinishDungeon request) => Settle("battle", request.BattleUUID, battle =>
    {
        var dungeon = DungeonSet.Instance.getDungeon(battle.DungeonID);
        var mode = Player.ModeOf(dungeon.DungeonType)!;
        var team = State.HeroesAt(battle.Team);
        return new S2C_FinishDungeon
        {
            Ok = true,
            Win = request.Win,
            BattleUUID = request.BattleUUID,
            Settlement = mode.StillCounts(dungeon) ? mode.Finish(dungeon, team, request) : mode.Nothing(team)
        };
    }) ?? new S2C_FinishDungeon { BattleUUID = request.BattleUUID };
}
