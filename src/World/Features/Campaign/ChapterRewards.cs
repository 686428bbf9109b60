/*
 * Shows and hands out two kinds of chapter boxes: those for a number of stars gathered in one mode
 * of a chapter, and those that lie behind single stages. What is in them comes from the campaign's
 * content, while the player's stars decide what may be opened. Player.Claim gives a box under a
 * text key and returns null if that was done before. The views ask HasClaimed with the same keys,
 * so both sides must build them alike.
 */
using System.Numerics;
using ClientCore;

namespace World;

/// <summary>The boxes of a chapter: for its stars, and along its road.</summary>
public sealed class ChapterRewards(Resident player) : Feature(player)
{
    private S2C_GetDungeonStarRewardInfo GetStars(C2S_GetDungeonStarRewardInfo request)
    {
        List<Dungeon> dungeons = [.. DungeonsOf(request.Type, request.GroupID)];
        return new S2C_GetDungeonStarRewardInfo
        {
            Type = request.Type,
            GroupID = request.GroupID,
            CurStar = StarsIn(dungeons),
            MaxStar = dungeons.Count * DungeonMode.AllStars,
            Infos =
            [
                .. StarRewards(request.Type, request.GroupID).Select(box => new Dungeon.StarReward
                {
                    Star = box.Key,
                    IsGot = Player.HasClaimed(StarKey(request.Type, request.GroupID, box.Key)),
                    Rewards = box.Value
                })
            ]
        };
    }

    /// <summary>
    /// The star number must be that of an existing box; any other keeps E_Unknown. Stars are
    /// compared before Claim is called, so asking too early doesn't use up the box.
    /// </summary>
    private S2C_GetDungeonStarReward TakeStars(C2S_GetDungeonStarReward request)
    {
        S2C_GetDungeonStarReward reply = new()
        {
            Result = SysError.E_Unknown,
            Type = request.Type,
            GroupID = request.GroupID,
            Star = request.Star
        };
        if (!StarRewards(request.Type, request.GroupID).TryGetValue(request.Star, out var rewards))
            return reply;
        if (StarsIn(DungeonsOf(request.Type, request.GroupID)) < request.Star)
            reply.Result = SysError.E_NoEnoughStar;
        else if (Player.Claim(StarKey(request.Type, request.GroupID, request.Star), rewards) is { } given)
            (reply.Result, reply.Rewards) = (SysError.E_Ok, given);
        else
            reply.Result = SysError.E_Already;
        return reply;
    }

    private S2C_GetDungeonBoxRewardInfo GetBoxes(C2S_GetDungeonBoxRewardInfo request) => new()
    {
        Type = request.Type,
        GroupID = request.GroupID,
        Infos =
        [
            .. DungeonsOf(request.Type, request.GroupID).Where(dungeon => BoxOf(dungeon.ID).Count > 0)
                .Select(dungeon => new Dungeon.BoxReward
                {
                    DungeonID = dungeon.ID,
                    IsGot = Player.HasClaimed($"box {dungeon.ID}"),
                    Rewards = BoxOf(dungeon.ID)
                })
        ]
    };

    private S2C_GetDungeonBoxReward TakeBox(C2S_GetDungeonBoxReward request)
    {
        S2C_GetDungeonBoxReward reply = new() { Type = request.Type, GroupID = request.GroupID, DungeonID = request.DungeonID };
        var rewards = BoxOf(request.DungeonID);
        // An entry in Stars means that the stage was won, even if no star flag is set. A stage not
        // won or without a box returns here, before anything is claimed.
        if (!State.Stars.ContainsKey(request.DungeonID) || rewards.Count == 0)
            return reply;
        var given = Player.Claim($"box {request.DungeonID}", rewards);
        (reply.Result, reply.Rewards) = given is null ? (Dungeon.BoxReward.Result.R_Already, []) : (Dungeon.BoxReward.Result.R_Ok, given);
        return reply;
    }

    /// <summary>
    /// Type goes in by the name of its enum member, as in "stars T_Hero 3 10" for the 10-star box
    /// of chapter 3. Changing the format or renaming a member would make boxes already taken look
    /// untaken.
    /// </summary>
    private static string StarKey(Dungeon.Type type, int chapter, int stars) => $"stars {type} {chapter} {stars}";

    /// <summary>
    /// Takes the stages of one mode, so stars won in another mode of the chapter don't help to open
    /// its boxes.
    /// </summary>
    private static IEnumerable<Dungeon> DungeonsOf(Dungeon.Type type, int chapter) =>
        DungeonSet.Instance.Dungeons.Values.Where(dungeon => dungeon.DungeonType == type && dungeon.GroupID == chapter);

    /// <summary>
    /// The key is the number of stars needed. An unknown chapter, a mode it lacks or missing boxes
    /// give an empty dictionary, so callers needn't test for null.
    /// </summary>
    private Dictionary<int, List<Reward>> StarRewards(Dungeon.Type type, int chapter) =>
        World.Content.Campaign.Find(chapter)?.ModeOf(type)?.StarBoxes ?? [];

    /// <summary>What lies behind a stage; nothing where there is no box.</summary>
    private List<Reward> BoxOf(int dungeon) => World.Content.Campaign.Stages.FirstOrDefault(stage => stage.ID == dungeon)?.Idea.Box ?? [];

    private int StarsIn(IEnumerable<Dungeon> dungeons) => dungeons.Sum(dungeon => State.StarsOf(dungeon.ID));
}
