using ClientCore;

namespace World;

/// <summary>Starts the battles of all dungeons and books their results, each once.</summary>
public sealed class Battles(Resident player) : Feature(player)
{
    private const int Kept = 8;

    private S2C_StartDungeon Start(C2S_StartDungeon request)
    {
        Dungeon dungeon = DungeonSet.Instance.getDungeon(request.DungeonID);
        DungeonScript? script = World.Content.Find<DungeonScript>($"dungeons/{dungeon.ID}");
        List<Card> team = Team(request.CardIndex);
        Dungeon.StartResult result = script is null ? Dungeon.StartResult.SR_NotOpen
            : team.Count == 0 || team.Count < request.CardIndex.Count ? Dungeon.StartResult.SR_MemberError
            : Player.ModeOf(dungeon.DungeonType)?.Check(dungeon, team) ?? Dungeon.StartResult.SR_NotOpen;
        S2C_StartDungeon reply = new() { Result = result, DungeonID = request.DungeonID };
        if (result != Dungeon.StartResult.SR_Ok)
            return reply;

        reply.TimeLimitation = dungeon.TimeLimitation;
        reply.Conditions = script!.Stars;
        reply.BattleData = BattleSetup.Make(World.NewUUID("battle"), dungeon, script, team);
        Remember(new OpenBattle { UUID = reply.BattleData.UUID, DungeonID = dungeon.ID, Team = request.CardIndex });
        return reply;
    }

    /// <summary>A result that comes again gets the same answer again.</summary>
    private Reply Finish(C2S_FinishDungeon request)
    {
        if (State.Battles.Find(known => known.UUID == request.BattleUUID) is not { } battle)
            return new S2C_FinishDungeon { BattleUUID = request.BattleUUID };
        if (battle.Answer.Length > 0)
            return Messages.Replies.Read(new Wire(battle.Answer))!;

        Dungeon dungeon = DungeonSet.Instance.getDungeon(battle.DungeonID);
        S2C_FinishDungeon reply = new()
        {
            Ok = true,
            Win = request.Win,
            BattleUUID = request.BattleUUID,
            Settlement = Player.ModeOf(dungeon.DungeonType)!.Finish(dungeon, Team(battle.Team), request)
        };
        Wire w = new();
        Messages.Replies.Write(w, reply);
        battle.Answer = w.Written.ToArray();
        return reply;
    }

    /// <summary>What the heroes did is told on the way; this world believes its players.</summary>
    private void Watch(C2S_BattleVerify request)
    {
    }

    private List<Card> Team(IEnumerable<int> indexes) =>
        [.. indexes.Distinct().Select(Player.FindCard).OfType<Card>()];

    private void Remember(OpenBattle battle)
    {
        State.Battles.Add(battle);
        if (State.Battles.Count > Kept)
            State.Battles.RemoveAt(0);
    }
}
