/*
 * Reads small template texts with a TemplateReader and checks the objects that come out of it. The
 * constructor first registers a kind of object, lamp, and two classes, which the texts then use.
 * Reading fills the fields of those classes from attributes and bind, and ties lamp events to
 * their methods through on. Tests clone a template, raise the events by hand and look at the calls
 * the window has noted. The faulty texts must instead end in one exception that holds all
 * mistakes.
 */
namespace Engine.Tests;

public class TemplateTests
{
    /// <summary>
    /// Template texts by path. Expected mistakes name lines counted from the top of each text, so
    /// adding a line to a faulty one shifts the numbers in the tests.
    /// </summary>
    private static readonly Dictionary<string, string> Files = new()
    {
        ["ui/Bag"] = """
            style bright glow=3
            node Bag layer=5
              TestWindow pageLength=20 colors=ff0000,00ff00 way=Left
              lamp title bind=title style=bright
              lamp "" bind=lamps
              lamp "" bind=lamps glow=2
              node slot at=10,20 bind=slots
                lamp icon bind=icon
              node slot2 bind=slots
                lamp icon bind=icon
              lamp close on=Close
              lamp page on=Page(7)
              lamp pick on=Pick
              lamp level on.Dimmed=Dim
              use ui/cells/Hero template active=no bind=cell
            """,
        ["ui/cells/Hero"] = """
            lamp Hero glow=9 on=Choose
              TestCell
              lamp head bind=head style=deep
            """,
        ["ui/styles"] = "style deep glow=8",
        ["ui/Broken"] = """
            node Broken
              TestWindow pageLength=many
              lamp title bind=titel gloow=1
              lamp close on=Shut
              lamb x
              use ui/cells/None
              lamp y style=none on.Sung=Close
              lamp z glow=bright dim=2 bind=title
            """,
        ["ui/Misspelt"] = """
            node Misspelt
              TestWindwo pageLength=20
              lamp title bind=title
              lamp close on=Close
              use ui/cells/Hero template bind=cell
            """,
        ["ui/MisspeltPart"] = """
            node MisspeltPart
              TestWindow
              node cell bind=cell
                TestTitel bind=title
            """,
    };

    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly TemplateReader reader;

    public TemplateTests()
    {
        var kinds = runtime.Single<Kinds>();
        // The kind makes the object's lamp and reads glow, which is 1 when absent. A plain on=
        // means the Lit event; others are named, as in on.Dimmed=Dim.
        kinds.AddObject("lamp", static (obj, line) => obj.Add(new Lamp { Glow = line.Int("glow", 1) }), on: nameof(Lamp.Lit));
        kinds.AddClass(typeof(TestWindow));
        kinds.AddClass(typeof(TestCell));
        // Null for an unknown path is how the reader learns that there is no such template.
        reader = new TemplateReader(runtime, path =>
            Files.TryGetValue(path, out var text) ? NodeReader.Read(text, path) : null);
    }

    [Fact]
    public void AWindowIsBoundBeforeItIsCreated()
    {
        var window = reader.Read("ui/Bag")!.Clone().Get<TestWindow>()!;

        // OnCreate took this name from the bound title field, so binding must come first;
        // otherwise it would have met null.
        Assert.Equal("title", window.TitleAtCreation);
        Assert.Equal(20, window.pageLength);
        Assert.Equal([new Color(1, 0, 0), new Color(0, 1, 0)], window.colors);
        // Two lines bound to the same list fill it in their order: the first has the default glow
        // of 1, the second its own 2.
        Assert.Equal([1, 2], window.Lamps.Select(static l => l.Glow));
        Assert.Equal(["slot", "slot2"], window.Slots.Select(static s => s.Icon.Object.Parent!.Name));
        // The head comes from another template, used inside this one, and must still take on the
        // layer of the window around it.
        Assert.Equal(5, window.Object.Find("head")!.Layer);
        // Title has no glow of its own, so the 3 comes from its style.
        Assert.Equal(3, window.Object.Find("title")!.Get<Lamp>()!.Glow);
    }

    [Fact]
    public void EventsReachTheNearestClassWithWhatItTakes()
    {
        var window = reader.Read("ui/Bag")!.Clone().Get<TestWindow>()!;
        foreach (var name in new[] { "close", "page", "pick" })
            window.Object.Find(name)!.Get<Lamp>()!.Light();
        window.Object.Find("level")!.Get<Lamp>()!.Dim(0.5f);
        // The cell is an inactive template, so its copy has to be placed under the window and made
        // active. Its lamp asks for Choose, which TestCell lacks, so the search goes on up to the
        // window.
        var cell = window.Cell.Clone(window.Object);
        cell.Name = "first";
        cell.SetActive(true);
        cell.Get<Lamp>()!.Light();

        // The arguments come from different places: 7 from the template text, 0.5 from the event,
        // the lamp's own object for Pick, and for Choose the TestCell on the cell.
        Assert.Equal(["close", "page 7", "pick pick", "dim 0.5", "choose first"], window.Calls);
    }

    [Fact]
    public void CopiesLeadToTheirOwnPartsAndHaveNoListeners()
    {
        var first = reader.Read("ui/Bag")!.Clone().Get<TestWindow>()!;
        var heard = 0;
        // Listeners added in code must stay with the first window, while the events tied in the
        // template must work in the copy.
        first.Object.Find("close")!.Get<Lamp>()!.Lit += () => heard++;
        first.Lamps[0].Glow = 77;
        // The copy must not take over this entry, though it does take over the changed glow of 77.
        first.Calls.Add("before");
        var second = first.Object.Clone().Get<TestWindow>()!;
        second.Object.Find("close")!.Get<Lamp>()!.Light();

        Assert.Equal(0, heard);
        Assert.Equal(["close"], second.Calls);
        // Child 0 is the title, so child 1 is the first lamp in the list. The copied list must
        // hold the copy's own lamp, not the one of the first window.
        Assert.Same(second.Object.Children.ElementAt(1).Get<Lamp>(), second.Lamps[0]);
        Assert.Equal(77, second.Lamps[0].Glow);
        Assert.NotSame(first.Slots[0], second.Slots[0]);
        Assert.Same(second.Object.Find("slot")!.Find("icon")!.Get<Lamp>(), second.Slots[0].Icon);
    }

    [Fact]
    public void AllMistakesAreToldAtOnceWithTheirPlaces()
    {
        var mistakes = Assert.Throws<TemplateException>(() => reader.Read("ui/Broken")).Mistakes;

        Assert.Equal(
            """
            ui/Broken(2): error: cell of TestWindow is not bound
            ui/Broken(2): error: pageLength is "many", not a whole number
            ui/Broken(3): error: a lamp has no "gloow"
            ui/Broken(3): error: no class above has a field titel
            ui/Broken(4): error: no class above has an operation Shut
            ui/Broken(5): error: there is no kind "lamb"
            ui/Broken(6): error: there is no template "ui/cells/None"
            ui/Broken(7): error: a lamp has no event Sung
            ui/Broken(7): error: there is no style "none"
            ui/Broken(8): error: glow is "bright", not a whole number
            """,
            string.Join('\n', mistakes.Select(static m => m.Message).Order(StringComparer.Ordinal)));
    }

    /// <summary>What it would have offered to the lines below it, or filled above, is no further mistake.</summary>
    [Theory]
    [InlineData("ui/Misspelt", "ui/Misspelt(2): error: there is no kind \"TestWindwo\"")]
    [InlineData("ui/MisspeltPart", "ui/MisspeltPart(4): error: there is no kind \"TestTitel\"")]
    public void AMisspeltClassIsOneMistake(string template, string mistake) =>
        Assert.Equal(mistake, Assert.Single(Assert.Throws<TemplateException>(() => reader.Read(template)).Mistakes).Message);

    private sealed class Lamp : Component
    {
        public event Action? Lit;

        public event Action<float>? Dimmed;

        public int Glow { get; set; }

        public void Light() => Lit?.Invoke();

        public void Dim(float by) => Dimmed?.Invoke(by);
    }

    /// <summary>
    /// Not a component, yet it can be bound: the reader makes one for each node tied to slots and
    /// fills its fields from the lines inside that node.
    /// </summary>
    private sealed class Slot
    {
        private Lamp icon = null!;

        public Lamp Icon => icon;
    }

    private sealed class TestCell : Component
    {
        private Lamp? head = null;

        public Lamp? Head => head;
    }

    /// <summary>
    /// Its fields and methods are reached by name from the texts above, also the private ones.
    /// Renaming one means changing pageLength=, bind= or on= there too, and the compiler will not
    /// tell.
    /// </summary>
    private sealed class TestWindow : Component
    {
        /// <summary>
        /// Differs from the 20 in the template, so the test can see that the attribute was used.
        /// </summary>
        public int pageLength = 5;
        public Color[] colors = [];
        public FillDirection way = FillDirection.Right;
        private Lamp title = null!;
        private List<Lamp> lamps = [];
        private Slot[] slots = [];
        private SceneObject cell = null!;

        public enum FillDirection
        {
            Right,
            Left,
        }

        public List<string> Calls { get; } = [];

        public List<Lamp> Lamps => lamps;

        public Slot[] Slots => slots;

        public SceneObject Cell => cell;

        public string? TitleAtCreation { get; private set; }

        /// <summary>
        /// Reads title without asking for null, and so depends on binding being done by now.
        /// </summary>
        protected override void OnCreate() => TitleAtCreation = title.Object.Name;

        private void Close() => Calls.Add("close");

        private void Page(int number) => Calls.Add($"page {number}");

        private void Pick(SceneObject node) => Calls.Add($"pick {node.Name}");

        private void Dim(float by) => Calls.Add($"dim {by}");

        /// <summary>
        /// The parameter's type decides what is passed: here a component, in Pick the object
        /// itself.
        /// </summary>
        private void Choose(TestCell chosen) => Calls.Add($"choose {chosen.Object.Name}");
    }
}
