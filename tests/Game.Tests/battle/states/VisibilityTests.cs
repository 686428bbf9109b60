/*
 * Tests how hiding, ghostly, see-through and tinted units are drawn and who can still target them.
 * Axe looks for Doom, an enemy beside him who has a life bar and a child with a model of its own.
 * The tests start states, advance the Arena's clock and compare LookOf, the drawn material with
 * its alpha, and Finders, the result of the target search.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class VisibilityTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase hero;
    private readonly ActorBase doom;
    private readonly SceneObject lifeBar = new("life");

    public VisibilityTests()
    {
        hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.UnitZ);
        doom.mLifeBar = Witness.Of<IFightLifeBar>(arena.Trace, ("Object", lifeBar));
        new SceneObject("plane", doom.Object).Add<ModelRenderer>();
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void WhoHidesIsSeenAndFoundByFew()
    {
        const string Toon = "toon 1";
        (string State, string Enemy, string Shadow, string Friend, string Found, Action<ActorBase> Begin)[] cases =
        [
            ("nothing", Toon, Toon, Toon, "all", static _ => { }),
            ("invisible", "Toon/Basic Outline Ex 0", Toon, "Toon/Basic Outline Ex 0.392", "", static u => u.Add<invisibleState>().setState(1)),
            ("ghost", "Transparent/Diffuse 0", "Transparent/Diffuse 0", "Transparent/Diffuse 0.392", "seers",
                static u => u.Add<ActorGhostState>().setState(1)),
            ("see-through", "Transparent/Diffuse 0.392", "Transparent/Diffuse 0.392", "Transparent/Diffuse 0.392", "all",
                static u => u.Add<changeAlphaState>().setState(1)),
        ];
        // All cases run on the same two units, so each must leave them as they were for the next.
        foreach (var (state, enemy, shadow, friend, found, begin) in cases)
        {
            begin(doom);
            begin(hero);
            arena.Advance(0.5);
            // The state's name stands on both sides only to tell in a failure which case it was.
            Assert.Equal((state, enemy, shadow, friend), (state, LookOf(doom.Object), LookOf(doom.Object.Child("plane")!), LookOf(hero.Object)));
            Assert.Equal((state, found), (state, Finders()));
            // The bar vanishes just where the enemy's look ends in alpha 0; "0.392" doesn't end in
            // " 0". A bar that has no Fade counts as fully visible.
            Assert.Equal((state, enemy.EndsWith(" 0") ? 0 : 1), (state, lifeBar.Get<Fade>()?.Alpha ?? 1));
            arena.Advance(0.6);
            Assert.Equal((Toon, Toon, Toon, "all", 1), (
                LookOf(doom.Object), LookOf(doom.Object.Child("plane")!), LookOf(hero.Object), Finders(), lifeBar.Get<Fade>()?.Alpha ?? 1));
        }
    }

    [Fact]
    public void VeilsMayOverlapAndBeRenewed()
    {
        doom.Add<invisibleState>().setState(1);
        // Renewing sets a new end even if it is sooner. After 0.6 seconds the first veil is gone
        // and only the ghost is left.
        doom.Get<invisibleState>()!.setState(0.5f);
        doom.Add<ActorGhostState>().setState(1);
        arena.Advance(0.6);
        Assert.Equal(("Transparent/Diffuse 0", "seers"), (LookOf(doom.Object), Finders()));
        arena.Advance(0.5);
        Assert.Equal(("toon 1", "all"), (LookOf(doom.Object), Finders()));
    }

    [Fact]
    public void TheRevealedCanBeFoundWhileItLasts()
    {
        doom.Add<invisibleState>().setState(9);
        doom.Add<ActorGhostState>().setState(9);
        arena.Advance(0.1);
        doom.Add<OpposingHermitState>().SetState(1, doom);
        arena.Advance(0.5);
        Assert.Equal("all", Finders());
        arena.Advance(0.6);
        // The reveal lasted 1 second and 1.1 have passed. With both veils on, the invisible one
        // decides, so not even seers find Doom until it ends.
        Assert.Equal("", Finders());
        doom.Get<invisibleState>()!.onStateEnd();
        Assert.Equal("seers", Finders());
    }

    [Fact]
    public void TheLatestTintShows()
    {
        var model = doom.Object.Get<ModelRenderer>()!;
        var usual = model.DrawnLook.OutlineColor;
        doom.Add<changeColorState>().setState(new Color(0, 1, 0), 2);
        arena.Advance(0.5);
        // Blue replaces green together with its time. It ends 1 second from here, and green
        // doesn't return although its 2 seconds aren't over. The hit in between must not disturb
        // the tint.
        doom.Get<changeColorState>()!.setState(new Color(0, 0, 1), 1);
        doom.onHit(hero, 1, true, 1, false, false, 1, true);
        arena.Advance(0.9);
        Assert.Equal(new Color(0, 0, 1), model.DrawnLook.OutlineColor);
        arena.Advance(0.2);
        Assert.Equal(usual, model.DrawnLook.OutlineColor);
    }

    private static string LookOf(SceneObject obj)
    {
        var look = obj.Get<ModelRenderer>()!.DrawnLook;
        // Rounding hides float noise, and whole alphas print as "1" or "0", on which the
        // comparisons rely.
        return $"{look.Name} {MathF.Round(look.Color.A, 3)}";
    }

    /// <summary>Who finds Doom: everybody, or only those who look for the invisible.</summary>
    private string Finders() =>
        ActorBase.onSelectTarget(hero.Object, 5, -1, true, 360, false, false).Count > 0 ? "all"
        : ActorBase.onSelectTarget(hero.Object, 5, -1, true, 360, true, false).Count > 0 ? "seers"
        : "";
}
