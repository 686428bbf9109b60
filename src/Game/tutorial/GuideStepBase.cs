using Engine;

namespace Game;

/// <summary>A tutorial that runs. It is a part of the game's root for as long as it does.</summary>
public abstract class GuideStepBase : Component
{
    public static bool Runs(string tutorial) => Find(tutorial) is not null;

    /// <summary>Completes a step of a tutorial, which begins now if it doesn't run yet.</summary>
    /// <param name="step">Named as in "GuideSign.TryCompleteStep1".</param>
    public static void Begin(string step)
    {
        var dot = step.IndexOf('.');
        var tutorial = step[..dot];
        if (!Runs(tutorial) && typeof(GuideStepBase).Assembly.GetType($"{typeof(GuideStepBase).Namespace}.{tutorial}") is { } type &&
            Operations.Has(type, step[(dot + 1)..]))
            GameUpdate.Instance.Object.Add((GuideStepBase)Activator.CreateInstance(type)!);
        TryComplete(step);
    }

    /// <summary>Completes steps of those tutorials that run now.</summary>
    /// <param name="steps">Named as in "GuideSign.TryCompleteStep3".</param>
    public static void TryComplete(params ReadOnlySpan<string> steps)
    {
        foreach (var step in steps)
        {
            var dot = step.IndexOf('.');
            foreach (var tutorial in GameUpdate.Instance.Object.GetAll<GuideStepBase>().ToArray())
            {
                if (tutorial.GetType().Name == step[..dot])
                    Operations.Call(tutorial, step[(dot + 1)..]);
            }
        }
    }

    private static GuideStepBase? Find(string tutorial) =>
        GameUpdate.Instance.Object.GetAll<GuideStepBase>().FirstOrDefault(t => t.GetType().Name == tutorial);
}
