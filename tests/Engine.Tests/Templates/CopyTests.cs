/*
 * Builds a window from a template text, copies it, lets the copy run for a while and copies that
 * copy. The second copy must match the template in its tree, places, areas and components, as
 * Describe writes them down line by line. Afterwards the test shows that the copies are live and
 * separate: both are found by Physics, and resizing one leaves the other alone.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>Copies of what the engine's own kinds make are like the original.</summary>
public sealed class CopyTests : IDisposable
{
    private const string Tree = """
        window Bag size=1280,720
          panel side right=20 size=300,400
            text title "Bag" top=10 size=200,40
            button close at=5,5 size=60,60
              tween scale from=1,1,1 to=2,2,2 time=2 play=yes
            scroll list size=280,300
              text first "1" size=100,20
              text second "2" size=100,20
          node thing at=0,0,50
            collider ball radius=2 at=0,1,0
            ground size=10,10
        """;

    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void ACopyHasEveryPlaceAndSettingOfTheOriginal()
    {
        var template = new TemplateReader(runtime, static path => path == "ui/bag" ? NodeReader.Read(Tree, path) : null).Read("ui/bag")!;
        var first = template.Clone();
        // Takes the first copy a quarter into its tween of 2 s, so the second is made from an
        // object in motion.
        runtime.Advance(0.5);
        var second = first.Clone();

        Assert.Equal("Bag(Clone)(Clone)", second.Name);
        // Each copy adds (Clone) to the name, which would otherwise be the one difference in the
        // lists.
        second.Name = template.Name;
        Assert.Equal(Describe(template), Describe(second));
        Assert.Equal("Bag", second.Find("title")!.Get<Label>()!.Text);
        Assert.Equal(2, second.Find("close")!.Get<TweenScale>()!.Duration);

        var found = new List<SceneObject>();
        // The ball reaches from its centre at z 50 to 52, and the sphere asked for begins at 51.5,
        // so they overlap. The template has the same ball but must not be found.
        runtime.Single<Physics>().Overlap(new Vector3(0, 1, 53), 1.5f, 1 << 5, found);
        Assert.Equal([first.Find("thing")!, second.Find("thing")!], found);
        first.Get<Rect>()!.Size = new Vector2(1600, 720);
        // The side panel keeps its distance to the right edge. Widening by 320 moves that edge 160
        // from the centre, in the first copy only.
        Assert.Equal(160, first.Find("side")!.LocalPosition.X - second.Find("side")!.LocalPosition.X, 1e-3f);
    }

    /// <summary>
    /// Writes one line for each object, parents before children and indented by depth, so a child
    /// under the wrong parent or out of order shows up as a difference.
    /// </summary>
    private static List<string> Describe(SceneObject obj)
    {
        var lines = new List<string>();
        Visit(obj, 0);
        return lines;

        void Visit(SceneObject at, int depth)
        {
            // The tween on this object changes its scale with time, so the scale is set to one on
            // both sides and the rest of its pose is still compared.
            var place = at.Name == "close" ? at.LocalPose with { Scale = Vector3.One } : at.LocalPose;
            lines.Add($"{new string(' ', depth)}{at.Name} {place} {at.Get<Rect>()?.Area} {string.Join(' ', at.GetAll<Component>().Select(static c => $"{c.GetType().Name} {c.IsEnabled}"))}");
            foreach (var child in at.Children)
                Visit(child, depth + 1);
        }
    }
}
