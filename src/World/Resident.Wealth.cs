/*
 * Keeps what a player owns: it tells how much there is, hands out rewards, and checks and takes
 * prices. Grant sorts a reward by its kind, and Spend takes nothing until CanPay agrees; for plain
 * amounts both end in Change. Change finds the player's field through Values and notifies the
 * client, or uses an entry in State.Counts for kinds without a row. Has reads from the same two
 * places, so the two methods must stay in step.
 */
using ClientCore;

namespace World;

public partial class Resident
{
    /// <summary>
    /// Func cannot return by reference, so this needs its own delegate: the caller gets the
    /// player's field itself and can write to it.
    /// </summary>
    private delegate ref int Value(Player player);

    /// <summary>
    /// The names of a row may differ, as AT_ChallengeCoin lives in EndlessTowerPoint. Of must
    /// return a field, since a property cannot be returned by ref. A kind that gains a row is no
    /// longer read from State.Counts, so amounts stored there would have to be carried over.
    /// </summary>
    private static readonly Dictionary<AttributeType, (ModifiedAttributeType Notice, Value Of)> Values = new()
    {
        [AttributeType.AT_Gold] = (ModifiedAttributeType.MAT_Gold, p => ref p.Gold),
        [AttributeType.AT_Gems] = (ModifiedAttributeType.MAT_Gems, p => ref p.Gems),
        [AttributeType.AT_GemsPurchased] = (ModifiedAttributeType.MAT_GemsPurchased, p => ref p.GemsPurchased),
        [AttributeType.AT_Vitality] = (ModifiedAttributeType.MAT_Vitality, p => ref p.Vitality),
        [AttributeType.AT_Honours] = (ModifiedAttributeType.MAT_Honours, p => ref p.Honours),
        [AttributeType.AT_SkillPoint] = (ModifiedAttributeType.MAT_SkillPoint, p => ref p.SkillPoint),
        [AttributeType.AT_ArenaPoint] = (ModifiedAttributeType.MAT_ArenaPoint, p => ref p.ArenaPoint),
        [AttributeType.AT_GuildContribution] = (ModifiedAttributeType.MAT_GuildContribution, p => ref p.GuildContribution),
        [AttributeType.AT_GoldCardDrawTicket] = (ModifiedAttributeType.MAT_GoldCardDrawTicket, p => ref p.GoldCardDrawTicket),
        [AttributeType.AT_GemCardDrawTicket] = (ModifiedAttributeType.MAT_GemCardDrawTicket, p => ref p.GemsCardDrawTicket),
        [AttributeType.AT_GoldEquipDrawTicket] = (ModifiedAttributeType.MAT_GoldEquipDrawTicket, p => ref p.GoldEquipDrawTicket),
        [AttributeType.AT_GemEquipDrawTicket] = (ModifiedAttributeType.MAT_GemEquipDrawTicket, p => ref p.GemsEquipDrawTicket),
        [AttributeType.AT_ChallengeCoin] = (ModifiedAttributeType.MAT_EndlessTowerPoint, p => ref p.EndlessTowerPoint),
        [AttributeType.AT_PvPSeasonPoint] = (ModifiedAttributeType.MAT_PvPSeasonPoint, p => ref p.PvPSeasonPoint),
        [AttributeType.AT_VIPCardDrawTicket] = (ModifiedAttributeType.MAT_VIPCardDrawTicket, p => ref p.VIPCardDrawTicket),
        [AttributeType.AT_JewelFragment] = (ModifiedAttributeType.MAT_JewelFragment, p => ref p.JewelFragment),
        [AttributeType.AT_VesmarSearchTicket] = (ModifiedAttributeType.MAT_VesmarSearchTicket, p => ref p.VesmarSearchTicket),
        [AttributeType.AT_VesmarSearchExperience] =
            (ModifiedAttributeType.MAT_VesmarSearchExperience, p => ref p.VesmarSearchExperience),
        [AttributeType.AT_VesmarSearchPoint] = (ModifiedAttributeType.MAT_VesmarSearchPoint, p => ref p.VesmarSearchPoint),
        [AttributeType.AT_VesmarSearchTechnologyPoint] =
            (ModifiedAttributeType.MAT_VesmarSearchTechnologyPoint, p => ref p.VesmarSearchTechnologyPoint),
        [AttributeType.AT_TrainingPoint] = (ModifiedAttributeType.MAT_TrainingPoint, p => ref p.TrainingPoint),
        [AttributeType.AT_SummitArenaCoin] = (ModifiedAttributeType.MAT_SummitArenaCoin, p => ref p.SummitArenaCoin),
        [AttributeType.AT_SummitArenaPoint] = (ModifiedAttributeType.MAT_SummitArenaPoint, p => ref p.SummitArenaPoint)
    };

    /// <summary>
    /// Consulted only for kinds that also have a row in Values, because Change returns earlier for
    /// the rest.
    /// </summary>
    private static readonly Dictionary<AttributeType, Deed> Spending = new()
    {
        [AttributeType.AT_Gold] = Deed.GoldSpent,
        [AttributeType.AT_Gems] = Deed.DiamondsSpent,
        [AttributeType.AT_Vitality] = Deed.VitalitySpent
    };

    /// <summary>How much the player has of something.</summary>
    public int Has(Reward thing) => thing switch
    {
        IReward item => State.Items.Where(item.IsOf).Sum(static owned => owned.Num),
        NReward { Type: AttributeType.AT_Card, Value: int id } => State.Cards.Count(card => card.ID == id),
        _ when Values.TryGetValue(thing.Type, out var value) => value.Of(State.Player),
        _ => State.Counts.GetValueOrDefault($"has {thing.Type}")
    };

    /// <summary>Gives the player what is listed.</summary>
    /// <returns>What that was, which answers tell: whoever has a hero already gets shards.</returns>
    public List<Reward> Grant(IEnumerable<Reward> rewards)
    {
        List<Reward> given = [];
        // Order matters: a new hero listed twice comes as a hero first and as shards the second
        // time.
        foreach (var reward in rewards)
            given.AddRange(Grant(reward));
        return given;
    }

    /// <inheritdoc cref="Grant(IEnumerable{Reward})"/>
    public List<Reward> Grant(Reward reward)
    {
        switch (reward)
        {
            case IReward item:
                AddItem(item.ItemType, item.ItemID, item.ItemNum);
                break;
            case NReward { Type: AttributeType.AT_Card } card:
                // Value is the hero's ID here, not a number of heroes. When AddCard returns null
                // it has already granted the shards, so this only names them for the answer;
                // granting them here would give them twice.
                return [AddCard(card.Value) is null ? IReward.InPlaceOf(card.Value) : card];
            case NReward { Type: AttributeType.AT_SpecialEquipment } piece:
                return Feature<SpecialGear>().Give(piece.Value);
            case NReward { Type: AttributeType.AT_Experience } experience:
                GainExperience(experience.Value);
                break;
            case NReward { Type: AttributeType.AT_AchiDailyPoint } points:
                // These points go to the deeds, where Count ignores values below 1; Has does not
                // look there.
                Count(Deed.ActivityPoints, points.Value);
                break;
            case NReward amount:
                Change(amount.Type, amount.Value);
                break;
        }
        return [reward];
    }

    /// <summary>
    /// A negative part is refused because Spend negates it: a price of -5 would otherwise add 5. An
    /// empty price can be paid.
    /// </summary>
    public bool CanPay(IReadOnlyCollection<Reward> price) => price.All(part => AmountOf(part) >= 0 && Has(part) >= AmountOf(part));

    /// <summary>Takes the price, or nothing at all when the player cannot pay all of it.</summary>
    public bool Spend(params IReadOnlyCollection<Reward> price)
    {
        if (!CanPay(price))
            return false;
        foreach (var part in price)
        {
            if (part is IReward item)
                RemoveItem(item.ItemType, item.ItemID, item.ItemNum);
            else
                Change(part.Type, -AmountOf(part));
        }
        return true;
    }

    public bool Spend(AttributeType kind, int amount) => Spend(new NReward(kind, amount));

    /// <summary>Changes an amount by the given value and tells the client.</summary>
    public void Change(AttributeType kind, int by)
    {
        if (by == 0)
            return;
        if (!Values.TryGetValue(kind, out var value))
        {
            // Has builds the same key. It contains the name of the enum member, so renaming that
            // would cut off amounts already stored. No message goes out for these kinds.
            var key = $"has {kind}";
            State.Counts[key] = State.Counts.GetValueOrDefault(key) + by;
            return;
        }
        // Count ignores anything below 1, so only losses are tallied: -50 counts as 50 spent,
        // while a gain of 50 passes -50 and counts nothing.
        if (Spending.TryGetValue(kind, out var spent))
            Count(spent, -by);
        ref var amount = ref value.Of(State.Player);
        // The sum is made in long so that it cannot wrap: 2,147,483,600 + 100 stops at
        // 2,147,483,647, and 30 - 50 stops at 0. The ref carries the result into the player's
        // field.
        amount = (int)Math.Clamp((long)amount + by, 0, int.MaxValue);
        Push(new S2C_NotifyModified { AttrType = value.Notice, Value = by, AbsValue = amount });
    }

    /// <summary>Tells again what the player has and is: some of it may have been told while the player was away.</summary>
    internal void TellAmounts()
    {
        // Only AbsValue is set, since nothing has changed. Kinds kept in State.Counts are not told
        // here.
        foreach (var value in Values.Values)
            Push(new S2C_NotifyModified { AttrType = value.Notice, AbsValue = value.Of(State.Player) });
        TellExperience();
        Push(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_Level, AbsValue = State.Player.Level });
        Push(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_VipLevel, AbsValue = State.Player.VipLevel });
        Push(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_BattlePoint, AbsValue = State.Player.BattlePoint });
    }

    /// <summary>
    /// What is not an IReward must be an NReward, or the cast throws.
    /// </summary>
    internal static int AmountOf(Reward reward) => reward is IReward item ? item.ItemNum : ((NReward)reward).Value;
}
