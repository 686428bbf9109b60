/*
 * Lays runes through a stage's script and checks what they do once a hero has stood on them. Begin
 * starts a battle on a real map with three heroes and one footman, then takes the AI from both
 * sides so that units stay where a test puts them. Touch moves a hero onto a rune's point and lets
 * 0.1 s pass, in which the rune is picked up. An attack or healing rune is then held in
 * Global.mCurentRuneType until HeroUseRuneInDungeon spends it, while the rune of rebirth needs no
 * such call.
 */
using ClientCore;
using World;
using static ClientCore.Dungeon;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>Runes that the script of a stage lays out, which the player's team holds together.</summary>
public sealed class RuneTests : IDisposable
{
    private readonly DungeonStage stage = new(isOnGameMaps: true);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ARuneHelpsThoseAroundTheHeroWhoUsesIt()
    {
        Begin(new DACreateRune { Position = 1, RuneType = (int)RuneType.RT_Attack, EffectTime = 10, EffectNumber = 3000 },
            new DACreateRune { Position = 3, RuneType = (int)RuneType.RT_Recover, EffectTime = 1, EffectNumber = 5000 });
        var (hero, near, far) = (stage.Heroes[0], stage.Heroes[1], stage.Heroes[2]);
        Touch(hero, 1);
        Assert.Equal((RuneType.RT_Attack, null), (Global.mCurentRuneType, hero.Get<damageIncreaseState>()));
        Assert.Contains("ShowRuneIcon(RT_Attack)", stage.Shown);

        (near.Object.Position, far.Object.Position) = (hero.Object.Position + new System.Numerics.Vector3(0, 0, 3), hero.Object.Position + new System.Numerics.Vector3(0, 0, -16));
        // The near hero stands 3 away and the far one 16, so the reach must lie between. An
        // EffectNumber of 3000 counts as ten-thousandths on top of 1, which gives 1.3.
        stage.Run.HeroUseRuneInDungeon(hero);
        Assert.Equal((1.3f, 1.3f, null), (hero.Get<damageIncreaseState>()?.increasePer, near.Get<damageIncreaseState>()?.increasePer, far.Get<damageIncreaseState>()));
        Assert.Equal(RuneType.RT_None, Global.mCurentRuneType);

        // From 1 life, a rune of 5000 ten-thousandths gives back half of MaxLife, and the range
        // leaves room for that first point.
        hero.Info.Life = 1;
        Touch(hero, 3);
        stage.Run.HeroUseRuneInDungeon(hero);
        stage.Runtime.Advance(0.1);
        Assert.InRange(hero.Info.Life, hero.Info.MaxLife / 2, hero.Info.MaxLife / 2 + 1);
    }

    [Fact]
    public void WhoHasTouchedARuneOfRebirthRisesOnce()
    {
        Begin(new DACreateRune { Position = 1, RuneType = (int)RuneType.RT_Rebirth });
        var hero = stage.Heroes[0];
        Touch(hero, 1);
        Kill(hero);
        Assert.True(hero.mIsAlive);
        Kill(hero);
        Assert.False(hero.mIsAlive);
    }

    private void Begin(params ClientCore.Dungeon.Action[] script)
    {
        stage.Start(new BattleData
        {
            UUID = "runes", MapID = 4, Team = [HeroBook.Make(Hero, 1), HeroBook.Make(OtherHero, 1), HeroBook.Make(ThirdHero, 1)],
            Actions = [.. script, Group(1, Footman)], Monsters = new() { [Footman] = HeroBook.Make(Footman, 1) },
        });
        stage.Until(() => stage.Monsters.Count == 1);
        foreach (var unit in stage.Heroes.Concat(stage.Monsters))
            unit.Get<AIOnCharacter>()?.Destroy();
        stage.Runtime.Advance(0.1);
    }

    private void Touch(ActorBase hero, int place)
    {
        hero.Object.Position = stage.Run.mRunePoints[place];
        stage.Runtime.Advance(0.1);
    }
}
