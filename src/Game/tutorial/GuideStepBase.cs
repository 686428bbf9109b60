using Engine;

namespace Game;

/// <summary>A tutorial that runs. It is a part of the game's root for as long as it does.</summary>
public abstract class GuideStepBase : Component
{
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
}
