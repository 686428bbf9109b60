using ClientCore;

namespace World;

/// <summary>Starts the battles of all dungeons and books their results, each once.</summary>
public sealed class Battles(Resident player) : Feature(player)
{
    private const int Kept = 8;

    /// <summary>Remembers a battle that begins, of whatever kind.</summary>
    public void Open(OpenBattle battle)
    {
        State.Battles.Add(battle);
        if (State.Battles.Count > Kept)
            State.Battles.RemoveAt(0);
    }

    /// <summary>
    /// The answer to a battle's result, or null when the mode has no such battle. It is booked once; a result that comes
    /// again gets the same answer again.
    /// </summary>
    public Reply? Settle(string mode, string uuid, Func<OpenBattle, Reply> book)
    {
        if (State.Battles.Find(known => known.UUID == uuid && known.IsFor(mode)) is not { } battle)
            return null;
        if (battle.Answer.Length == 0)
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
        var result = script is null ? Dungeon.StartResult.SR_NotOpen
            : team.Count == 0 ? Dungeon.StartResult.SR_MemberError
            : Player.ModeOf(dungeon.DungeonType)?.Check(dungeon, team) ?? Dungeon.StartResult.SR_NotOpen;
        S2C_StartDungeon reply = new() { Result = result, DungeonID = request.DungeonID };
        if (result != Dungeon.StartResult.SR_Ok)
            return reply;

        reply.TimeLimitation = dungeon.TimeLimitation;
        reply.Conditions = script!.Stars;
        reply.BattleData = BattleSetup.Make(World.NewUUID("battle"), dungeon, script!, team, Player.ModeOf(dungeon.DungeonType)!.LevelOf(dungeon));
        Open(new OpenBattle { UUID = reply.BattleData.UUID, DungeonID = dungeon.ID, Team = request.CardIndex });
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
