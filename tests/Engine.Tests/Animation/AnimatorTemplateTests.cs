/*
 * Checks that a unit read from template text gets an animator whose clips can call the operations
 * of a component beside it. The constructor first fills the runtime's libraries with what the
 * texts refer to by name. A test then has Read build the template, and clones it and advances the
 * runtime where the unit must act.
 */
namespace Engine.Tests;

public sealed class AnimatorTemplateTests : IDisposable
{
    private const string Animators = """
        graph unit
          state stand
        timeline unit
          clip stand
            at 0.1 fallOver
        timeline Kit like=unit
          clip stand
            at 0.2 Strike 0.5
            at 0.3 Vanish
        """;

    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });

    public AnimatorTemplateTests()
    {
        runtime.Single<AnimatorLibrary>().Add(NodeReader.Read(Animators, "animators"));
        runtime.Single<EffectLibrary>().Add(NodeReader.Read("effect glow\n  glow", "effects"));
        runtime.Single<Kinds>().AddClass(typeof(StrikingKit));
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void ATemplateTellsWhatItsClipsCallInVain()
    {
        var mistakes = new List<ContentException>();
        Read("animator graph=unit timeline=Kit", mistakes);
        // StrikingKit has no fallOver either, yet Vanish must be the only mistake told.
        Assert.Equal("no class beside the animator has the operation Vanish that its clips call", Assert.Single(mistakes).Reason);
    }

    [Fact]
    public void AClipCanStartARoutineAndItsCopiesAreWhole()
    {
        // The four heights are all 1, so the ground is level. The mistakes go into a list that
        // nobody reads.
        var template = Read("animator graph=unit timeline=Kit\n  body radius=0.4\n  ground size=4 heights=1,1,1,1 columns=2\n  obstacle size=1,2,3\n  effect glow", [])!;
        var unit = template.Clone();
        Assert.Equal(0.4f, unit.Get<CharacterController>()!.Radius);
        Assert.Equal(1, unit.Get<GroundCollider>()!.HeightAt(0, 0));
        Assert.Equal(3, unit.Get<PathObstacle>()!.Size.Z);
        Assert.Equal("glow", unit.Get<ParticleEffect>()!.Effect!.Name);
        runtime.Advance(0.5);
        // Strike is called at 0.2 and then waits 0.5, so it lands at 0.7: not yet at 0.5, but by
        // 0.8.
        Assert.Equal(0, unit.Get<StrikingKit>()!.Strikes);
        runtime.Advance(0.3);
        Assert.Equal(1, unit.Get<StrikingKit>()!.Strikes);
    }

    [Fact]
    public void AUnitMayTellWhatItsClipsCallInItsOwnTemplate()
    {
        var mistakes = new List<ContentException>();
        // Read puts two spaces before the first line only, so the four before the clip make it a
        // child of the animator.
        var unit = Read("animator graph=unit timeline=unit\n    clip stand\n      at 0.2 Strike 0.1\n      at 0.3 Vanish", mistakes)!.Clone();
        Assert.Equal("no class beside the animator has the operation Vanish that its clips call", Assert.Single(mistakes).Reason);
        runtime.Advance(0.5);
        Assert.Equal(1, unit.Get<StrikingKit>()!.Strikes);
    }

    private SceneObject? Read(string lines, ICollection<ContentException> mistakes) =>
        new TemplateReader(runtime, _ => NodeReader.Read("node unit\n  StrikingKit\n  " + lines, "unit")).Read("unit", mistakes);

    private sealed class StrikingKit : Component
    {
        public int Strikes { get; private set; }

        private IEnumerator<Wait?> Strike(float seconds)
        {
            yield return Wait.Seconds(seconds);
            Strikes++;
        }
    }
}
