/*
 * Records the hooks of a component in one list per Runtime, so that tests can compare the order of
 * calls across several objects.
 */
namespace Engine.Tests;

/// <summary>A component that writes down what happens to it.</summary>
internal class Diary : Component
{
    public static List<string> Entries => Runtime.Current.Single<List<string>>();

    public string Label { get; set; } = "a";

    public Dictionary<string, Action> Also { get; } = [];

    protected override void OnCreate() => Write("create");

    protected override void OnEnable() => Write("enable");

    protected override void OnStart() => Write("start");

    protected override void OnStep() => Write("step");

    protected override void OnFrame() => Write("frame");

    protected override void OnAnimate() => Write("animate");

    protected override void OnLateFrame() => Write("late");

    protected override void OnDisable() => Write("disable");

    protected override void OnDestroy() => Write("destroy");

    /// <summary>
    /// The entry is written before the action runs, so it stays even if the action throws. Also is
    /// keyed by the bare hook name, such as "late", without the label.
    /// </summary>
    private void Write(string what)
    {
        Entries.Add($"{Label} {what}");
        Also.GetValueOrDefault(what)?.Invoke();
    }
}
