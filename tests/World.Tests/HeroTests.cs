/*
 * Follows equipment between a hero and the bag, and the bonuses heroes give each other through
 * fates. Requests go out through the client, while the outcome is read from me.State, so both the
 * answer and its effect are checked. Some answers arrive as events, for which a test has to run
 * the world until its list has grown.
 */
using ClientCore;

namespace World.Tests;

/// <summary>What heroes wear, and what they gain by each other.</summary>
public sealed class HeroTests : PlayerTests
{
    private const int Doom = 100021;
    private const int Lina = 100070;
    private const int Jakiro = 100067;

    /// <summary>
    /// Single demands exactly one such card; a missing or doubled hero stops the test here.
    /// </summary>
    private Card Hero => me.State.Cards.Single(card => card.ID == Doom);

    [Fact]
    public void APieceIsEitherWornOrInTheBag()
    {
        List<SysError> results = [];
        client.OnEquipItem += results.Add;
        client.OnUnequipItem += results.Add;
        me.AddItem(Item.Type.T_MainWeapon, 1001005, 1);
        // The weapon already worn is remembered, because putting on another must send it back to
        // the bag.
        var before = Hero.Equipments[0].item!;
        var fabled = me.State.Items.Single(item => item.ID == 1001005);
        var attack = Hero.Attack;

        // Three tries: too low a level, then a slot that doesn't take a main weapon, then the
        // right one. Level 45 is set between the first two, so that the second can fail for its
        // slot alone.
        Ask(() => client.equipItem(fabled.Index, Hero.Index, 0));
        Hero.Level = 45;
        Ask(() => client.equipItem(fabled.Index, Hero.Index, 2));
        Ask(() => client.equipItem(fabled.Index, Hero.Index, 0));
        Assert.True(Hero.Attack > attack);
        Assert.True(IsInBag(before));
        Assert.False(IsInBag(fabled));
        Ask(() => client.unequipItem(Hero.Index, 0));
        Ask(() => client.unequipItem(Hero.Index, 0));
        Assert.True(IsInBag(fabled));
        Assert.Equal([SysError.E_NoEnoughLevel, SysError.E_InvalidItem, SysError.E_Ok, SysError.E_Ok, SysError.E_NotEquiped], results);

        void Ask(Func<bool> send)
        {
            // Counts the answers before sending and waits for one more, so that the results keep
            // the order of the requests.
            var answered = results.Count;
            send();
            run.Until(() => results.Count > answered);
        }
    }

    [Fact]
    public void TheBestIsPutOnThatTheHeroCanWear()
    {
        const int Fine = 1001003;
        Hero.Level = 20;
        foreach (var sword in new[] { 1001002, Fine, 1001005 })
            me.AddItem(Item.Type.T_MainWeapon, sword, 1);
        Assert.Equal(SysError.E_Ok, PutOn());
        Assert.Equal(Fine, Hero.Equipments[0].item!.ID);
        // The bag still holds a weaker sword and one beyond level 20. While the better one is
        // there, the level is blamed; once it is gone, nothing remains that would be an
        // improvement.
        Assert.Equal(SysError.E_NoEnoughLevel, PutOn());
        me.RemoveItem(Item.Type.T_MainWeapon, 1001005, 1);
        Assert.Equal(SysError.E_InvalidItem, PutOn());
        Assert.Equal(Fine, Hero.Equipments[0].item!.ID);

        // Index -1 names no piece but leaves the choice to the world.
        SysError PutOn() => Ask<S2C_EquipItem>(() => client.equipItem(-1, Hero.Index, 0)).Result;
    }

    [Fact]
    public void AHeroWhoLeavesTheTeamLeavesTheEquipment()
    {
        List<SysError> results = [];
        client.OnSetMainTeam += results.Add;
        // A copy made beforehand, since the slots are emptied by the request; OfType drops slots
        // without a piece.
        Item[] worn = [.. Hero.Equipments.Values.Select(slot => slot.item).OfType<Item>()];
        Assert.NotEmpty(worn);
        // Hero index -1 clears place 0 of the team.
        client.setMainTeam(-1, 0);
        run.Until(() => results.Count == 1);
        Assert.All(worn, item => Assert.True(IsInBag(item)));
        Assert.DoesNotContain(Hero.Equipments.Values, slot => slot.Equiped);
    }

    [Fact]
    public void TheTeamHasRoomWhileSomebodyCouldJoin()
    {
        me.State.Cards.RemoveAll(hero => hero != Hero);
        var team = me.State.Formations[me.State.CurrentFormation];
        Array.Fill(team, -1);
        team[0] = Hero.Index;
        // Other places are empty, but the only hero already stands in the team, so nobody could
        // fill them.
        Assert.False(me.Feature<MainTeam>().HasRoom);
        me.AddCard(Lina);
        Assert.True(me.Feature<MainTeam>().HasRoom);
        Assert.True(me.Feature<Heroes>().CanDo.HasFlag(WhatCanDoType.WCDT_CardUpgrade));
    }

    [Fact]
    public void AFateGrowsWithItsHeroesAndIsToldOnceTheyAreComplete()
    {
        List<CardRelation> fates = [];
        client.OnGetCardRelation += (_, relations) => fates = relations;
        List<string> told = [];
        client.OnNotifyRelationChanged += told.AddRange;
        var attack = Hero.Attack;

        me.AddCard(Lina);
        // Lina alone already adds attack, though the fate still lacks Jakiro.
        Assert.True(Hero.Attack > attack);
        var team = me.State.Formations[me.State.CurrentFormation];
        // The total must follow when a hero's values change through somebody else's arrival.
        Assert.Equal(me.State.Cards.Where(card => team.Contains(card.Index)).Sum(static card => card.BattlePoint), me.State.Player.BattlePoint);
        run.Once();
        // The world has had a turn to send news, so silence here means that an incomplete fate is
        // not announced.
        Assert.Empty(told);
        attack = Hero.Attack;
        me.AddCard(Jakiro);
        Assert.True(Hero.Attack > attack);
        client.getCardRelation(Doom);
        run.Until(() => fates.Count > 0 && told.Count > 0);
        Assert.Equal(["Fire and Fury"], told);
        Assert.Equal([true, true, true], fates.Single(fate => fate.Name == told[0]).Cards.Values);
        // The list also holds fates that still lack a hero, not just the one that was announced.
        Assert.Contains(fates, fate => fate.Cards.ContainsValue(false));
    }

    /// <summary>
    /// Compares Index, which tells single pieces apart; two swords of the same sort share their ID.
    /// </summary>
    private bool IsInBag(Item item) => me.State.Items.Exists(known => known.Index == item.Index);
}
