/*
 * Checks how GameManager lends effects, takes them back for later use, and puts away what is shown
 * for a while. Arena provides the battle and the clock, so delays pass only with its Advance. An
 * effect that was given back waits below Battle.Root under the name it was given with, and the
 * next request for that name gets it instead of a new copy of the template.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class BattleServicesTests : IDisposable
{
    private readonly Arena arena = new();

    private static GameManager Services => GameManager.Instance;

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EffectsAreUsedAgainUpToFiveOfAKind()
    {
        var template = Services.getEffect("hit")!;
        Assert.Null(Services.getEffect("nothing"));
        var effects = Enumerable.Range(0, 6).Select(_ => Services.getActorEffect("hit", template, true)!).ToArray();
        foreach (var effect in effects)
            Services.recycleActorEffectDelay("hit", effect, 0.5f);
        effects[0].SetActive(false);
        arena.Advance(0.5);
        Assert.False(Services.getIsHaveEffect("hit"));
        arena.Advance(0.1);

        // The first one was taken away before its time.
        Assert.Same(effects[1], Services.getActorEffect("hit", template, true));
        Assert.True(effects[1].IsActive);
        Services.recycleActorEffect("hit", effects[1]);
        // The effects 1 to 5 fill the five places again, so this object is not kept.
        Services.recycleActorEffect("hit", new SceneObject("sixth"));
        Assert.Null(arena.Runtime.Roots.Find("sixth"));
        Assert.Equal(5, effects.Count(static e => e.Exists() && e.Parent == Battle.Root));

        Services.releaseAllEffect();
        // The effects are looked at after a further step, by which time all that were kept must be
        // gone.
        arena.Advance(0.1);
        Assert.DoesNotContain(effects[1..], static e => e.Exists());
    }

    /// <summary>Some templates lie switched off in the model that uses them.</summary>
    [Fact]
    public void AnEffectIsSeenTheFirstTimeToo()
    {
        SceneObject template = new("wound");
        template.SetActive(false);
        // The third argument decides whether the effect is seen, not the state of the template.
        Assert.True(Services.getActorEffect("wound", template, true)!.IsActive);
        Assert.False(Services.getActorEffect("wound", template, false)!.IsActive);
    }

    /// <summary>Otherwise each shot of a large monster is larger than the one before, until nothing else is seen.</summary>
    [Fact]
    public void WhatHungOnSomebodyLargeIsUsedAgainInItsOwnSize()
    {
        var template = Services.getEffect("hit")!;
        SceneObject giant = new("giant") { LocalScale = new Vector3(2) };
        for (var i = 0; i < 3; i++)
        {
            var effect = Services.getActorEffect("hit", template, true)!;
            effect.HangBelow(giant);
            // Each of the three rounds must give twice the size of the template. If the size were
            // carried over from one use to the next, they would give 2, 4 and 8 times.
            Assert.Equal(template.LocalScale * 2, effect.WorldPose.Scale);
            effect.SetParent(Battle.Root);
            Services.recycleActorEffect("hit", effect);
        }
    }

    [Fact]
    public void WithoutABattleEffectsAreNotKept()
    {
        var effect = new SceneObject("effect");
        arena.Battle.End();
        Services.recycleActorEffect("hit", effect);
        // With no battle there is nowhere to keep it, so it goes at once, without an advance. A
        // request without a template gives null.
        Assert.False(effect.Exists());
        Assert.Null(Services.getActorEffect("hit", null, true));
    }

    [Fact]
    public void WhatIsShownForAWhileRestsAtItsPlaceOrEnds()
    {
        var home = new SceneObject("home") { Position = new Vector3(5, 0, 0) };
        var mark = new SceneObject("mark", home) { LocalPosition = Vector3.UnitY };
        var passing = new SceneObject("passing");
        Services.disableGameObject(mark, 0.1f, home);
        // The second request for the same object replaces the first: the mark is still seen after
        // 0.9 seconds, although 0.1 was asked for before, and is put away by 1.1.
        Services.disableGameObject(mark, 1, home);
        // Without a home the object is destroyed at the end of its time instead of being put back
        // and switched off.
        Services.disableGameObject(passing, 1, null);
        // Moves the mark away in the meantime. It has to return to the parent and the local
        // position that it had when the request was made.
        mark.SetParent(null);
        mark.Position = Vector3.Zero;
        arena.Advance(0.9);
        Assert.True(mark.IsActive);
        arena.Advance(0.2);
        Assert.Equal((home, Vector3.UnitY, false), (mark.Parent, mark.LocalPosition, mark.IsActive));
        Assert.False(passing.Exists());
    }
}
