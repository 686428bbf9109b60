namespace Engine;

/// <summary>
/// Plays the shots below it one after the other, as a template tells it. The scene around a shot is there for as long as its shots play.
/// </summary>
public sealed class Film : Component
{
    private readonly List<Shot> shots = [];
    private int next;
    private double cut;
    private SceneObject? scene;
    private Shot? shot;

    /// <summary>Raised when the last shot is over.</summary>
    public event Action? Ended;

    /// <summary>What it is shown through.</summary>
    public Camera? Camera => shot?.Object.FirstInChildren<Camera>();

    /// <summary>Begins a film in this thread's runtime.</summary>
    /// <param name="name">That of its file in the package "films".</param>
    /// <returns>None where there is no such film, or a broken one, which the log tells.</returns>
    public static Film? Begin(string name) =>
        Runtime.Current.Single<Packages>().Resource<SceneObject>("films/" + name)?.Clone(CanvasRoot.Current.Object).Get<Film>();

    protected internal override void OnCreate()
    {
        Object.GetInChildren(shots, withInactive: true);

        // What comes with a frame's beginning lives through all of it, and so is ready for its first picture.
        Runtime.FrameBegan += Advance;
        Scope.Add(() => Runtime.FrameBegan -= Advance);
    }

    private void Advance()
    {
        if (shot is null)
            cut = Clock.Time;
        else
            shot.Show();

        // A hundredth of a frame forgives the rounding of added lengths.
        while (next <= shots.Count && Clock.Time >= cut - Clock.FrameLength / 100)
            Cut();
    }

    private void Cut()
    {
        // The last picture stays.
        if (next == shots.Count)
        {
            next++;
            Ended?.Invoke();
            return;
        }

        shot?.Object.SetActive(false);
        shot = shots[next++];
        cut += shot.Length;
        if (shot.Object.Parent != scene)
        {
            scene?.SetActive(false);
            scene = shot.Object.Parent;
            scene!.SetActive(true);
        }

        shot.Object.SetActive(true);
        Clock.Snap();
    }
}
