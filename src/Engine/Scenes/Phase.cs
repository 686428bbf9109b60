/*
 * Keeps the components that want one hook sorted by Order and calls those that are running and
 * started. Components added during a run wait in a second list until it ends. Destroyed ones are
 * skipped and marked as gaps, which Compact removes between runs.
 */
namespace Engine;

/// <summary>One callback of the frame with the components that want it: root components first, then oldest first.</summary>
internal sealed class Phase(Hook hook, Action<Component> call)
{
    private readonly List<Component> components = [];
    private readonly List<Component> joining = [];
    private bool isRunning;
    private bool hasGaps;

    public void Add(Component component)
    {
        if (!component.Hooks.HasFlag(hook))
            return;
        // Inserting now would break the enumeration in Run.
        if (isRunning)
            joining.Add(component);
        else
            Insert(component);
    }

    public void Run(Runtime runtime)
    {
        isRunning = true;
        try
        {
            foreach (var component in components)
            {
                if (component.IsDestroyed)
                    hasGaps = true;
                else if (component is { IsRunning: true, IsStarted: true })
                    runtime.Guard(call, component);
            }
        }
        finally
        {
            // Also reached when Guard lets a failure through, so newcomers still get in.
            isRunning = false;
            foreach (var component in joining)
                Insert(component);
            joining.Clear();
        }
    }

    public void Compact()
    {
        if (hasGaps)
            components.RemoveAll(static c => c.IsDestroyed);
        hasGaps = false;
    }

    private void Insert(Component component)
    {
        // Searches from the back, so equals keep their order of arrival: 1 put into 0, 1, 2 lands
        // at index 2.
        var index = components.Count;
        while (index > 0 && components[index - 1].Order > component.Order)
            index--;
        components.Insert(index, component);
    }
}
