/*
 * Plays 56 days in steps of two and claims whatever the pages of the listed events offer, checking
 * pages and world against each other. Each round Live supplies progress, Look fetches an event's
 * description as JSON, the page is attached to it, and Offered picks the row whose JSON is handed
 * to the world's Act. Every claim is followed by a new description until nothing is left. By the
 * end each event in free must have been claimed from at least once.
 */
using System.Text.Json;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>Eight weeks in which a player claims all that the pages of events offer.</summary>
public sealed class EventMonthTests : WindowTests
{
    /// <summary>Those with goals. What others offer has its price, or a window of its own.</summary>
    private static readonly int[] free = [3, 7, 8, 9, 10, 14, 18, 23, 24, 25, 26, 31, 42, 45, 51, 52, 53, 54, 62, 67, 102, 104, 105, 106, 109];

    [Fact]
    public void WhatAPageOffersIsGivenOnceAndThenTheDotIsOut()
    {
        UIManager.Instance.OpenUIAsync("ActivityUI");
        game.UntilOpen("ActivityUI");
        var template = UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI")!.commonActivityDetail!;
        // Each event keeps its page from one round to the next, so rows and hints left from
        // earlier days would show.
        Dictionary<int, UGUI_CommonActivityDetail> pages = [];
        HashSet<int> claimed = [];
        for (var day = 0; day < 56; day += 2)
        {
            Ask(Live);
            // The list is completed within the question, while the world is being asked, and not
            // afterwards.
            foreach (var id in Ask(static me => me.Feature<WorldEvents>().Running.Select(static known => known.ID).Intersect(free).ToList()))
            {
                if (!pages.TryGetValue(id, out var page))
                    pages[id] = page = UIManager.Instance.AddChildElementByTemplete(template.Object, $"{id}").Get<UGUI_CommonActivityDetail>()!;
                page.Attach(id, Look(id));
                // Holds in one direction only: a dot in the world demands something to claim on
                // the page, but not the reverse.
                Assert.True(!Ask(me => HasReward(me, id)) || page.HintState, $"{id} has a dot, but nothing to claim.");
                // An event may vanish with its last claim, so its presence is checked before the
                // page is searched again.
                while (IsThere(id) && Offered(page) is { } row)
                {
                    var answer = Ask(me => JsonSerializer.SerializeToElement(me.Feature<WorldEvents>().Act(id, JsonForm.Parse(row.JsonString))));
                    // Answers come in two forms: with a Result, where 1 is success, or else with
                    // an Error, where 0 is.
                    Assert.True(answer.TryGetProperty("Result", out var result) ? result.Int() == 1 : answer.At("Error").Int() == 0, $"{id}: {row.condition.Text} {row.JsonString} {answer}");
                    claimed.Add(id);
                    page.Attach(id, Look(id));
                }

                // Some are over for whoever has had all of it.
                if (!IsThere(id))
                    continue;
                Assert.False(Ask(me => HasReward(me, id)), $"{id} keeps its dot.");
                Assert.False(page.HintState, $"{id} offers something again.");
            }

            // Two days, in step with the loop's day += 2.
            Tell("next-day", "next-day");
        }

        // Both sides must match exactly, and claimed is sorted, so the numbers in free have to
        // stay in ascending order.
        Assert.Equal(free, claimed.Order());
    }

    /// <summary>A busy day.</summary>
    private static int Live(Resident me)
    {
        me.State.Player.Level = 60;
        me.State.Player.VipLevel = 12;
        me.State.Player.BattlePoint = 200_000;
        // Days and FestivalGifts are left out of the flood of 100,000 for each deed.
        foreach (var deed in Enum.GetValues<World.Deed>().Where(static deed => deed is not (World.Deed.Days or World.Deed.FestivalGifts)))
            me.Count(deed, 100_000);
        foreach (var number in new[] { 60, 300, 980, 1980, 3280, 6480 })
            me.Feature<Store>().Deliver(new Order { Account = me.Account, ProductID = $"vesmar.gems.{number}" });
        foreach (var hero in new[] { 100021, 100024, 100061, 100016, 100042, 100046, 100017, 100018, 100019 })
            me.AddCard(hero);
        // Ask needs a result, though nobody uses this one.
        return 0;
    }

    private static bool HasReward(Resident me, int id) => me.Feature<WorldEvents>().Running.First(known => known.ID == id).HasReward;

    /// <summary>
    /// Describe gives null for an event that is over, also when it ended because everything was
    /// claimed.
    /// </summary>
    private bool IsThere(int id) => Ask(me => me.Feature<WorldEvents>().Describe(id) is not null);

    /// <summary>
    /// Serialized within the question, so the page gets plain text and shares no objects with the
    /// world.
    /// </summary>
    private string Look(int id) => Ask(me => JsonSerializer.Serialize(me.Feature<WorldEvents>().Describe(id)));

    /// <summary>The first row that gives something now.</summary>
    private static UGUI_GiftItemElement? Offered(UGUI_CommonActivityDetail page) => page.Object.GetInChildren<UGUI_GiftItemElement>(withInactive: true).FirstOrDefault(
        static row => row.Object.IsSwitchedOn && row.getButton is { IsInteractable: true } button && button.Object.IsSwitchedOn && row.Action == GiftAction.Claim);
}
