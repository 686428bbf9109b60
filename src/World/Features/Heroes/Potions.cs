/*
 * Turns potions into hero experience and works out which potions a hero's experience is worth. A
 * request is checked for its hero, its potion and room to grow; then the second Feed pours potions
 * one at a time through Player.GainExperience and fills in the reply that the first one returns.
 * SpentOn goes the other way and changes nothing.
 */
using ClientCore;

namespace World;

/// <summary>Experience for heroes out of bottles.</summary>
public sealed class Potions(Resident player) : Feature(player), IGivesBack
{
    /// <summary>All experience comes back in potions, wherever the hero had it from.</summary>
    public IEnumerable<Reward> SpentOn(Card hero) => Change.For(
        hero.Experience + Enumerable.Range(1, hero.Level - 1).Sum(World.Levels.HeroExperience), Item.Type.T_Experience, World.Content.Get<GrowthTable>("growth").Potions);

    /// <summary>A hero drinks no more than there is and than helps.</summary>
    private S2C_UseExpBottle Feed(C2S_UseExpBottle request)
    {
        S2C_UseExpBottle reply = new() { CardIndex = request.CardIndex };
        IReward bottle = new(AttributeType.AT_Item, Item.Type.T_Experience, request.BottleID, 1);
        if (Player.FindCard(request.CardIndex) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (!World.Content.Get<GrowthTable>("growth").Potions.TryGetValue(request.BottleID, out var experience) || request.BottleNum < 1 || Player.Has(bottle) < 1)
            reply.Result = SysError.E_InvalidItem;
        else if (IsFull(hero))
            reply.Result = SysError.E_CannotGreaterThanPlayer;
        else
            Feed(hero, bottle, Math.Min(request.BottleNum, Player.Has(bottle)), experience, reply);
        return reply;
    }

    /// <summary>
    /// A hero at the player's level can still fill his bar: at level 30 of 30 with 500 of 800
    /// experience he drinks on, with 800 he is full.
    /// </summary>
    private bool IsFull(Card hero) => hero.Level >= State.Player.Level && hero.Experience >= hero.MaxExperience;

    private void Feed(Card hero, IReward bottle, int most, int experience, S2C_UseExpBottle reply)
    {
        // Read before the first potion changes it. The cast makes 50 of 200 come out as 0.25,
        // where whole numbers would give 0.
        reply.BeginExpPercent = (float)hero.Experience / hero.MaxExperience;
        var drunk = 0;
        for (; drunk < most && !IsFull(hero); drunk++)
        {
            var gain = Player.GainExperience(hero, experience);
            reply.LevelUp += gain.LevelUpNum;
            reply.EndExpPercent = gain.EndExpPercent;
        }
        // Takes only what was drunk: if ten were allowed and the hero was full after three, three
        // go.
        Player.RemoveItem(bottle.ItemType, bottle.ItemID, drunk);
        Player.RefreshBattlePoint();
        (reply.Result, reply.Experience) = (SysError.E_Ok, drunk * experience);
    }
}
