/*
 * Plays out battles on a simulated stage and reads back what the screen draws for them: life bars,
 * heads, states and the charge bar. A test usually opens the screen with stage.Begin, places units
 * through FightStage, sets their life or states directly and then either calls the screen or lets
 * the runtime's clock advance. What is shown is found by the name of its object, so the tests
 * depend on names such as "boss", "tower" and "count". LifeLayers and ShownState are asked
 * directly, since they return plain values. The test framework makes a new instance for each case,
 * so no stage is shared, and Dispose ends it.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What the battle screen shows of units: heads, lives, what acts on them.</summary>
public sealed class FightBarTests : IDisposable
{
    private readonly FightStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// With 700 of 1000 in four layers, each layer holds 250. The 300 that are lost empty layer 0
    /// and take 50 from layer 1, which leaves 200 of 250, or 0.8. At exactly 250 the last layer is
    /// still full. No layers at all count as one bar, a life of 3 with fewer points than layers
    /// must not break the sum, and two billion times six would not fit into an int.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, 4, 0, 1)]
    [InlineData(700, 1000, 4, 1, 0.8f)]
    [InlineData(250, 1000, 4, 3, 1)]
    [InlineData(1, 1000, 4, 3, 0.004f)]
    [InlineData(500, 1000, 0, 0, 0.5f)]
    [InlineData(2, 3, 4, 0, 1)]
    [InlineData(2_000_000_000, 2_000_000_000, 6, 0, 1)]
    public void ALongLifeEmptiesBarByBar(int life, int maxLife, int layers, int layer, float fill)
    {
        var (shownLayer, shownFill) = LifeLayers.Find(life, maxLife, layers);
        // The layer must match exactly. The fill is rounded to three places first, because a float
        // quotient need not equal the literal.
        Assert.Equal((layer, fill), (shownLayer, MathF.Round(shownFill, 3)));
    }

    [Fact]
    public void TheBarFollowsTheBossThatWasHitLast()
    {
        var screen = stage.Begin();
        var (first, second) = (FightStage.Place(TestTables.Hero, ActorType.AT_Enemy), FightStage.Place(TestTables.StrongHero, ActorType.AT_Enemy));
        Hit(first, 600);
        Assert.Equal((true, "x3"), (stage.IsSeen("boss"), Count()));
        Hit(second, 250);
        // The bar belongs to the second boss by now, so the end of the first must neither hide it
        // nor change its count. Only when the second one falls as well does it go.
        Hit(first, 0);
        Assert.Equal((true, "x1"), (stage.IsSeen("boss"), Count()));
        Hit(second, 0);
        Assert.False(stage.IsSeen("boss"));

        // The life is written before the screen is told, as updateBossLifeBar reads it from the
        // boss it is given.
        void Hit(ActorBase boss, int left)
        {
            boss.Info.Life = left;
            screen.updateBossLifeBar(boss);
        }

        string Count() => stage.Find("boss").Find("count")!.Get<Label>()!.Text;
    }

    /// <summary>
    /// The lives are five, three and one sixth of 1000, so each lies in the middle of another of
    /// three layers. That is why all of them expect half a fill, though a different image shows it.
    /// </summary>
    [Theory]
    [InlineData(833)]
    [InlineData(500)]
    [InlineData(167)]
    public void TheLayerOfATowerThatEmptiesLiesOnTop(int life)
    {
        var screen = stage.Begin();
        var tower = FightStage.Place(TestTables.Hero, ActorType.AT_Enemy).Info;
        tower.Life = life;
        screen.setTowerLifeBar(tower, false);
        screen.updateTowerLifeBar();
        stage.Runtime.Advance(0.5);
        // Later siblings are drawn over earlier ones, so the last active child with an image is
        // the one that the player sees emptying.
        var top = stage.Find("tower").Find("bar")!.Children.Last(static part => part.IsActive && part.Get<Image>() is not null);
        Assert.Equal(0.5f, top.Get<Image>()!.FillAmount, 0.01f);
    }

    [Fact]
    public void ATowerIsShownUntilNobodyHitsItAnyMore()
    {
        var screen = stage.Begin();
        var tower = FightStage.Place(TestTables.Hero, ActorType.AT_Enemy).Info;
        screen.setTowerLifeBar(tower, false);
        screen.updateTowerLifeBar();
        stage.Runtime.Advance(3);
        // The second call starts the time anew. The check after 4.9 seconds comes 7.9 seconds
        // after the first call, when a time counted from there would have run out.
        screen.setTowerLifeBar(tower, false);
        stage.Runtime.Advance(4.9);
        Assert.True(stage.IsSeen("tower"));

        // Another one is shown as it is, whatever was left of the first.
        tower.Life = 100;
        screen.updateTowerLifeBar();
        stage.Runtime.Advance(0.1);
        screen.setTowerLifeBar(FightStage.Place(TestTables.StrongHero, ActorType.AT_Enemy).Info, true);
        screen.updateTowerLifeBar();
        // The first tower was down to 100. Both layers must be full at once for the new one, with
        // no rest of the old fill still running down.
        Assert.Equal((1, 1, "x3"), (Fill("layer1"), Fill("layer2"), stage.Find("tower").Find("count")!.Get<Label>()!.Text));
        stage.Runtime.Advance(4.9);
        // Together with the step before, 5.1 seconds have passed since a tower was last set,
        // against the 4.9 that still left it visible above.
        stage.Runtime.Advance(0.2);
        Assert.False(stage.IsSeen("tower"));

        float Fill(string layer) => stage.Find("tower").Find(layer)!.Get<Image>()!.FillAmount;
    }

    [Fact]
    public void HeadsTellHowTheTeamIs()
    {
        // The units can only be placed once the stage prepares the battle, so the array is filled
        // in the callback and used by the checks and by Look afterwards.
        ActorBase[] team = [];
        var screen = stage.Begin(prepare: _ =>
        {
            team =
            [
                FightStage.Place(TestTables.Hero, ActorType.AT_Friend), FightStage.Place(TestTables.StrongHero, ActorType.AT_Friend),
                FightStage.Place(TestTables.Hero, ActorType.AT_Self), FightStage.Place(DungeonStage.Hero, ActorType.AT_Friend),
            ];
            GameManager.Instance.mRoles.AddRange(team);
        });
        // The steered hero comes first although he was added third. The others follow in their own
        // order, and the fourth gets no head.
        Assert.Equal([team[2].Object.Name, team[0].Object.Name, team[1].Object.Name], screen.mDict.Keys);
        var head = screen.mDict[team[2].Object.Name].element!;
        // The three words stand for selected, warned and dead. The warning begins below 400, not
        // at it, and gives way to the sign of death at 0.
        Assert.Equal("True False False", Look(400));
        Assert.Equal("True True False", Look(399));
        Assert.Equal("True False True", Look(0));
        screen.setActorRelife(team[2], 5);
        stage.Runtime.Advance(1.1);
        // Of 5 seconds 3.9 are left, and they are rounded up to 4. After 5.1 seconds both texts
        // must be empty instead of showing 0.
        Assert.Equal(("4", "Revive in 4 sec"), (head.mColdDown.mCdLabel!.Text, stage.Words("back")));
        stage.Runtime.Advance(4);
        Assert.Equal(("", ""), (head.mColdDown.mCdLabel!.Text, stage.Words("back")));

        // Here nobody calls UpdateLifeBar: the passing time alone must make the screen notice. The
        // limit is strict again, with 199 in danger and 200 not.
        team[2].Info.Life = 199;
        stage.Runtime.Advance(0.1);
        Assert.True(stage.IsSeen("danger"));
        team[2].Info.Life = 200;
        stage.Runtime.Advance(0.1);
        Assert.False(stage.IsSeen("danger"));

        team[2].mShowBuffNoTimeDict["rune"] = 0;
        stage.Runtime.Advance(0.1);
        Assert.True(head.mBuffs!.mSkillIcons[0].Object.IsActive);
        // The rune has no end of its own and is still in the dictionary, so it is his death that
        // must take the icon off the head.
        team[2].mIsAlive = false;
        stage.Runtime.Advance(0.1);
        Assert.False(head.mBuffs.mSkillIcons[0].Object.IsActive);

        var enemy = FightStage.Place(TestTables.Hero, ActorType.AT_Enemy);
        // Heads are found by the name of the unit. An enemy with a friend's name must not turn
        // that friend's head gray.
        enemy.Object.Name = team[0].Object.Name;
        screen.setActorHeadIconGray(enemy, true);
        Assert.False(screen.mDict[team[0].Object.Name].element!.mDeathImage!.IsActive);

        // The new hero takes over the place of the one he replaces, so the order of the keys
        // stays. A name that has no head changes nothing.
        screen.ChangeHeadIcon(team[1].Object.Name, team[3]);
        screen.ChangeHeadIcon("nobody", team[1]);
        Assert.Equal([team[2].Object.Name, team[0].Object.Name, team[3].Object.Name], screen.mDict.Keys);

        string Look(int life)
        {
            team[2].Info.Life = life;
            screen.UpdateLifeBar(team[2]);
            return $"{head.mSelState.Object.IsActive} {head.mWarning.Object.IsActive} {head.mDeathImage!.IsActive}";
        }
    }

    /// <summary>Whoever knows the second head, or the key for it, finds the same hero there in the next battle.</summary>
    [Fact]
    public void HeadsStandAsTheTeamDoesWhoeverAppearsFirst()
    {
        var screen = stage.Begin(prepare: static _ =>
        {
            int[] team = [TestTables.Hero, TestTables.StrongHero, DungeonStage.Hero];
            Global.battleData = new BattleData { Team = [.. team.Select(static id => new Card { ID = id })] };
            // They appear as third, first and second of the team, and the steered one is in the
            // middle, so neither the order of arrival nor the side can yield the expected order.
            GameManager.Instance.mRoles.AddRange(
                [FightStage.Place(team[2], ActorType.AT_Friend), FightStage.Place(team[0], ActorType.AT_Self), FightStage.Place(team[1], ActorType.AT_Friend)]);
        });
        Assert.Equal(Global.battleData!.Team.Select(static card => card.ID), screen.mActorList.Select(static hero => hero.Info.ID));
    }

    [Fact]
    public void WhatActsOnAHeroIsShownInOrderUntilItIsOver()
    {
        stage.Begin();
        var hero = FightStage.Place(TestTables.Hero, ActorType.AT_Self);
        hero.mShowBuffNoTimeDict["rune"] = 0;
        hero.mShowBuffList["old"] = [new(4, 9, 0, true, 1)];
        hero.mShowBuffList["haste"] = [new(4, 8, 0, true, 1), new(10, 15, 0, true, 1), new(10, 12, 0, true, 1)];
        hero.mShowBuffList["calm"] = [new(10, 15, 0, false, 1)];
        hero.mShowDebuffLevel["curse"] = new(5, 10, 2.5f, true, 1);
        hero.mShowDebuffList["fire"] = [new(10, 15, 0, false, 1)];
        // The figures act as a length and an end: at 10, a state of length 10 that ends at 15 has
        // elapsed by 0.5. Haste shows the 0.5 of its longest entry, not the 0.8 of the one ending
        // at 12, and the number 3 for its three entries. "old" ended at 9 and is left out.
        Assert.Equal("+rune 0 0|+haste 3 0.5|+calm 0 0|-curse 2.5 1|-fire 0 0.5", Read(8));
        // Reading also clears up. The curse ends at exactly 10, is shown once as fully elapsed and
        // is gone when the same moment is read again.
        Assert.Equal("+rune 0 0|+haste 3 0.5|+calm 0 0|-fire 0 0.5", Read(8));

        // What finds no place stays until it does.
        Assert.Equal("+rune 0 0", Read(1, 20));
        // These are haste and calm, both over by 20. The rune took the only place, so the reading
        // never came to them; with eight places the next one clears them away.
        Assert.Equal(2, hero.mShowBuffList.Count);
        Assert.Equal("+rune 0 0", Read(8, 20));
        Assert.Empty(hero.mShowBuffList);

        string Read(int places, double now = 10)
        {
            var shown = new ShownState[places];
            // Read returns how many places it filled, and the rest of the array is cut off. The
            // invariant culture keeps the point in 2.5 on any machine.
            return string.Join('|', shown.Take(ShownState.Read(hero, now, shown))
                .Select(static s => FormattableString.Invariant($"{(s.IsHelp ? '+' : '-')}{s.Icon} {s.Number} {s.Elapsed:0.##}")));
        }
    }

    [Fact]
    public void WhoeverPressesAStateReadsWhatItIs()
    {
        // Others have the same icon.
        var skill = SkillTemplateSet.Instance.getSkillTemplate(10140401);
        ActorBase hero = null!;
        stage.Begin(prepare: _ => GameManager.Instance.mRoles.Add(hero = FightStage.Place(TestTables.Hero, ActorType.AT_Self)));
        hero.addBuffNoTime("rune", 0);
        hero.addBuffNoTime(skill.ID, 0);
        // The rune is no skill that could be looked up by its icon, so pressing it opens nothing.
        stage.Click("rune");
        Assert.False(stage.IsSeen("explained"));
        stage.Click(skill.IconUrl);
        Assert.Contains(skill.Name, stage.Texts);
        // A second press on the same icon closes the words and a third opens them again. Left
        // alone, they are gone within 30 seconds.
        stage.Click(skill.IconUrl);
        Assert.False(stage.IsSeen("explained"));
        stage.Click(skill.IconUrl);
        Assert.Contains(skill.Name, stage.Texts);
        stage.Runtime.Advance(30);
        Assert.False(stage.IsSeen("explained"));
    }

    [Fact]
    public void AChargeThatCanBeBrokenShowsItsTimeWhicheverBossIsHit()
    {
        var screen = stage.Begin();
        screen.SetChargeSliderActive(true, 3);
        // The hit on a boss comes in the middle of the charge and must not reset or hide it: one
        // second later a third of the three is filled, and after 3.1 seconds the bar is gone.
        screen.updateBossLifeBar(FightStage.Place(TestTables.Hero, ActorType.AT_Enemy));
        stage.Runtime.Advance(1);
        Assert.Equal(1 / 3f, stage.Find("charge").Find("fill")!.Get<Image>()!.FillAmount, 0.02f);
        stage.Runtime.Advance(2.1);
        Assert.False(stage.IsSeen("charge"));
    }
}
