/*
 * Puts together a scene object with a Kit and an Animator for the animation tests. The graph
 * decides which state follows which, and the timelines say at which moment of a clip a method of
 * the Kit is called by name. The Kit adds each call to a list, so a test can read what happened
 * and in which order.
 */
namespace Engine.Tests;

/// <summary>A figure with the clips and the graph of a battle unit, and a kit that writes down what the clips call.</summary>
internal sealed class Fighter
{
    private const string GraphText = """
        graph unit start=stand fade=0.1
          int nLife 1
          int commonAttack -1
          bool isRun no
          bool isFall no
          trigger cheer
          state stand tag=stand
            to run isRun=yes
            to cheer cheer=yes
          state run tag=run
            to stand isRun=no
          state cheer
            to stand end=yes
          state attack1 tag=attack
            to stand commonAttack=-1
          state hurt tag=hurt
            to stand end=yes
          state fall tag=fall
            to standup isFall=no
            to standup end=yes nLife=>0
              set isFall=no
          state standup tag=standup
            to stand end=yes
          state dead tag=dead
        """;

    private const string TimelineText = """
        timeline unit
          clip attack1
            at strike onCastSkill
            at end CommonAttackEnd
          clip run
            each step step 1
            at 50% breathe
        timeline Axe
          clip attack1
            at 0.25 playCommonEffect 2
            at 0.3 lean 1.5
        """;

    public Fighter()
    {
        Kit = Object.Add<Kit>();
        var timelines = NodeReader.Read(TimelineText, "units.timeline");
        Animator = Object.Add(new Animator
        {
            Graph = AnimatorGraph.Read(NodeReader.Read(GraphText, "unit.graph")[0]),
            Timeline = Timeline.Read(timelines[1], Timeline.Read(timelines[0])),
            Model = Figure.WithClips(("stand", 2, true), ("run", 0.5f, true), ("attack1", 1, false), ("hurt", 0.4f, false),
                ("fall", 0.6f, false), ("standup", 0.5f, false), ("dead", 1, false)),
        });
    }

    public SceneObject Object { get; } = new("fighter");

    public Animator Animator { get; }

    public Kit Kit { get; }
}

/// <summary>
/// The timeline texts name these methods, private as they are, so renaming one means changing the
/// text too.
/// </summary>
internal sealed class Kit : Component
{
    public List<string> Calls { get; } = [];

    public Action? Cast { get; set; }

    private void onCastSkill()
    {
        Calls.Add("onCastSkill");
        // Runs after the call is written down, so a handler that changes the state or the speed
        // still finds it in the list.
        Cast?.Invoke();
    }

    private void CommonAttackEnd()
    {
        Calls.Add("CommonAttackEnd");
        // This is what ends an attack: attack1 has no other way out than commonAttack being -1.
        Get<Animator>()!.SetInt("commonAttack", -1);
    }

    private void playCommonEffect(int index) => Calls.Add($"effect {index}");

    /// <summary>
    /// The invariant form keeps the point in "lean 1.5" on machines whose language writes a comma.
    /// </summary>
    private void lean(float amount) => Calls.Add(FormattableString.Invariant($"lean {amount}"));

    private void step(int foot) => Calls.Add($"step {foot}");

    private void breathe() => Calls.Add("breathe");
}
