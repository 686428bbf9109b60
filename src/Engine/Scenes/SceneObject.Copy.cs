namespace Engine;

public sealed partial class SceneObject
{
    private List<Wire>? wires;

    /// <summary>The copy that is being made of this object, while it is.</summary>
    internal SceneObject? Copy { get; private set; }

    /// <summary>
    /// Makes a copy with everything below, of a template or of a live object. The copy's components are created
    /// before this returns, with their fields set, unless the object is switched off. Until somebody names it, the copy
    /// is called after the original with "(Clone)" behind.
    /// </summary>
    /// <param name="newParent">Where the copy hangs from the start; none for the top of the scene.</param>
    /// <param name="rests">Leaves the copy switched off, whatever the original is.</param>
    public SceneObject Clone(SceneObject? newParent = null, bool rests = false)
    {
        SceneObject copy;
        try
        {
            copy = CopyTree(newParent);
            copy.Name += "(Clone)";
            copy.isSwitchedOn &= !rests;
            CopyComponents();
        }
        finally
        {
            ForgetCopies();
        }

        copy.RefreshActivity();
        return copy;
    }

    /// <summary>Ties an event of one of this object's components to an operation, in this object and in all copies.</summary>
    internal void Connect(Wire wire) => (wires ??= []).Add(wire);

    private SceneObject CopyTree(SceneObject? newParent)
    {
        var copy = new SceneObject(Runtime, Name, newParent, newParent is { IsTemplate: true })
        {
            IsActive = false,
            isSwitchedOn = isSwitchedOn,
            localPose = localPose,
            Layer = Layer,
            Tag = Tag,
        };
        Copy = copy;
        foreach (var component in components)
        {
            if (!component.IsDestroyed)
                component.Copy = (Component)CopyPlan.Of(component.GetType()).Make();
        }

        foreach (var child in children)
        {
            if (!child.IsDestroyed && child != copy)
                child.CopyTree(copy);
        }

        return copy;
    }

    private void CopyComponents()
    {
        foreach (var component in components)
        {
            if (component.Copy is not { } copy)
                continue;
            CopyPlan.Of(component.GetType()).Fill(component, copy);
            copy.IsEnabled = component.IsEnabled;
            Copy!.Add(copy);
        }

        foreach (var child in children)
        {
            if (child.Copy is not null)
                child.CopyComponents();
        }

        foreach (var wire in wires ?? [])
            Copy!.Connect(wire.CopyFor());
    }

    private void ForgetCopies()
    {
        Copy = null;
        foreach (var component in components)
            component.Copy = null;
        foreach (var child in children)
        {
            if (child.Copy is not null)
                child.ForgetCopies();
        }
    }
}
