/*
 * Raises attribute values per training group, up to caps, by a gamble in two steps. Begin
 * activates a group, Train takes the price and rolls outcomes that are merely stored in
 * State.Training, and Keep adds the chosen ones to the group's values and drops the rest. One set
 * of outcomes is held at a time, with the group it belongs to, so a new training replaces results
 * that were not kept. Strengthen hands the kept values on to heroes.
 */
using ClientCore;
using static ClientCore.SysError;
using static ClientCore.TrainingSystem;

namespace World;

/// <summary>The training ground: every training can turn out well or badly, and the player keeps what he likes.</summary>
public sealed class TrainingGround(Resident player) : Feature(player), IStrengthens
{
    /// <summary>
    /// The one batch size besides a single training; Describe quotes the price for ten with the
    /// same number.
    /// </summary>
    private const int Many = 10;
    private const int Stars = 5;

    /// <summary>The aptitude from which a hero is one of the rare ones.</summary>
    private const float SSR = 15;

    private TrainingRules Rules => World.Content.Get<TrainingRules>("training");

    /// <summary>
    /// The hero is not looked at, so the values of all groups strengthen every hero alike.
    /// </summary>
    public void Strengthen(Card hero, Strength strength)
    {
        foreach (var values in State.Training.Groups.Values)
            strength.AddPoints(values);
    }

    private S2C_GetTrainingInfo Describe(C2S_GetTrainingInfo request) =>
        new() { Groups = Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_Training) ? [.. Rules.Groups.Select(Describe)] : [] };

    private S2C_ActiveTraining Begin(C2S_ActiveTraining request)
    {
        var group = Find(request.GroupID);
        S2C_ActiveTraining reply = new()
        {
            Result = group is null ? E_InvalidTrainningGroup : IsLocked(group) ? E_Locked : State.Training.Groups.ContainsKey(group.ID) ? E_Already : E_Ok
        };
        // The entry itself makes a group active; its values start empty and are read as 0.
        if (reply.Result == E_Ok)
            State.Training.Groups[group!.ID] = [];
        return reply;
    }

    private S2C_Train Train(C2S_Train request)
    {
        var group = Find(request.GroupID);
        // The order matters, as later checks use the group and values found by earlier ones.
        // Counts other than 1 and 10 are refused, an option outside the list comes back as null,
        // and E_MaxLevel needs every attribute at its cap.
        var result = group is null ? E_InvalidTrainningGroup
            : !State.Training.Groups.TryGetValue(group.ID, out var values) ? E_NotActived
            : request.Count is not (1 or Many) ? E_Invalid
            : Rules.Options.ElementAtOrDefault((int)request.Option) is null ? E_InvalidOption
            : group.Caps.All(cap => values.GetValueOrDefault(cap.Key) >= cap.Value) ? E_MaxLevel
            : E_Ok;
        if (result != E_Ok)
            return new S2C_Train { Result = result };

        var option = Rules.Options[(int)request.Option];
        // The free training is for a single one: ten cost ten times the price and leave the day's
        // free one unused. Nothing is rolled if the player cannot pay.
        if (request.Count == 1 && IsFree(group!))
            Player.CountToday(FreeKey(group!));
        else if (!Player.Spend([.. Reward.Times(option.Price, request.Count)]))
            return new S2C_Train { Result = E_NoEnoughMaterial };
        var life = State.Training;
        life.Trained = group!.ID;
        // Ten tries all start from the same stored values and do not build on each other.
        life.Results = [.. Enumerable.Range(0, request.Count).Select(_ => Try(group, option))];
        // Recommend weighs changes by their caps: +5 of 100 and -6 of 200 give 0.05 - 0.03, so the
        // outcome is recommended although its points add up to -1.
        return new S2C_Train
        {
            Result = E_Ok,
            TrainingResult = [.. life.Results.Index().Select(outcome => new TrainingResult
            {
                Index = outcome.Index,
                Recommend = outcome.Item.Sum(change => (double)change.Value / group.Caps[change.Key]) > 0,
                Attributes = new(outcome.Item)
            })]
        };
    }

    private S2C_SaveTrainingResult Keep(C2S_SaveTrainingResult request)
    {
        var life = State.Training;
        // The stored outcomes fit the group trained last and no other.
        if (Find(request.GroupID) is not { } group || life.Trained != group.ID || life.Results.Count == 0)
            return new S2C_SaveTrainingResult { Result = E_InvalidTrainningGroup };
        if (request.Indices.Exists(index => index >= life.Results.Count))
            return new S2C_SaveTrainingResult { Result = E_InvalidIndex };
        var values = life.Groups[group.ID];
        // Distinct keeps an index sent twice from counting twice. Outcomes fit the cap one by one,
        // but their sum may not: 90 of 100 with +8 chosen twice over two outcomes gives 106, cut
        // to 100.
        foreach ((var kind, var cap) in group.Caps)
            values[kind] = Math.Clamp(values.GetValueOrDefault(kind) + request.Indices.Distinct().Sum(index => life.Results[index][kind]), 0, cap);
        // Cleared so that the same outcomes cannot be added again. Those not chosen are lost too,
        // even when no index was sent.
        life.Results = [];
        // Comes after the values have changed, since Strengthen reads them.
        Player.RefreshAll();
        return new S2C_SaveTrainingResult { Result = E_Ok };
    }

    /// <summary>No value falls below nothing or grows above its cap.</summary>
    private Dictionary<MagicAttribute, int> Try(TrainingRules.Group group, TrainingRules.Grade option)
    {
        var values = State.Training.Groups[group.ID];
        return group.Caps.ToDictionary(static cap => cap.Key, cap =>
        {
            var value = values.GetValueOrDefault(cap.Key);
            // Next leaves out its upper bound, hence the + 1. The roll is a percentage of the cap:
            // 1 percent of 250 is 2.5 and becomes 3, -1 percent becomes -3.
            var change = World.Random.Next(option.Worst, option.Best + 1) * cap.Value / 100.0;
            // The bounds apply to the change, not to the value: at 2 of 250, a change of -3 is cut
            // to -2.
            return Math.Clamp((int)Math.Round(change, MidpointRounding.AwayFromZero), -value, cap.Value - value);
        });
    }

    private TrainingGroup Describe(TrainingRules.Group group)
    {
        // Null for a group not yet begun, which is then shown as inactive with 0 for its
        // attributes.
        var values = State.Training.Groups.GetValueOrDefault(group.ID);
        return new TrainingGroup
        {
            ID = group.ID,
            Locked = IsLocked(group),
            Actived = values is not null,
            Free = IsFree(group),
            Locks = new(group.Locks),
            LocksLocked = new(group.Locks.Select(condition => KeyValuePair.Create(condition.Key, !IsMet(condition)))),
            CurrentAttributes = new(group.Caps.Select(cap => KeyValuePair.Create(cap.Key, values?.GetValueOrDefault(cap.Key) ?? 0))),
            MaxAttributes = new(group.Caps),
            CostForOne = new(Rules.Options.Index().Select(static option => KeyValuePair.Create((Option)option.Index, option.Item.Price))),
            CostForTen = new(Rules.Options.Index().Select(static option => KeyValuePair.Create((Option)option.Index, Reward.Times(option.Item.Price, Many).ToList())))
        };
    }

    private static string FreeKey(TrainingRules.Group group) => $"training {group.ID}";

    private TrainingRules.Group? Find(int id) => Rules.Groups.Find(group => group.ID == id);

    /// <summary>The first training of each day costs nothing.</summary>
    private bool IsFree(TrainingRules.Group group) => Player.Today(FreeKey(group)) == 0;

    /// <summary>
    /// A group without locks is open, as All holds for an empty list.
    /// </summary>
    private bool IsLocked(TrainingRules.Group group) => !group.Locks.All(IsMet);

    /// <summary>
    /// A kind of lock not listed here is never met and keeps its group locked.
    /// </summary>
    private bool IsMet(KeyValuePair<LockType, int> condition) => condition.Key switch
    {
        LockType.LT_Level => State.Player.Level >= condition.Value,
        LockType.LT_DungeonStarNum => State.StarsIn(Dungeon.Type.T_Normal, Dungeon.Type.T_Hero) >= condition.Value,
        LockType.LT_SSRNum => State.Cards.Count(static hero => hero.Qualifications >= SSR) >= condition.Value,
        LockType.LT_5StarCardNum => State.Cards.Count(static hero => hero.Star >= Stars) >= condition.Value,
        LockType.LT_CardNum => State.Cards.Count >= condition.Value,
        LockType.LT_Dungeon or LockType.LT_HeroDungeon => State.Stars.ContainsKey(condition.Value),
        _ => false
    };
}
