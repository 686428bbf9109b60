namespace Engine;

/// <summary>A named node of the scene: a pose, children and components.</summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];
    private List<Component> components = [];
    private SceneObject? parent;
    private bool isSwitchedOn = true;

    public SceneObject(string name = "", SceneObject? parent = null)
        : this(parent?.Runtime ?? Runtime.Current, name, parent, parent is { IsTemplate: true })
    {
    }

    internal SceneObject(Runtime runtime, string name, SceneObject? parent, bool isTemplate)
    {
        Runtime = runtime;
        Name = name;
        IsTemplate = isTemplate;
        Id = runtime.NextId();
        IsActive = !isTemplate && (parent is null || parent.IsActive);
        Snap();
        this.parent = parent;
        if (parent is not null)
            parent.children.Add(this);
        else if (!isTemplate)
            runtime.Roots.Add(this);
    }

    public Runtime Runtime { get; }

    /// <summary>Stays the same for the object's whole life, also while it rests in a pool.</summary>
    public int Id { get; }

    public string Name { get; set; }

    /// <summary>The number of the layer that cameras and searches select by.</summary>
    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>Keeps an object at the top of the scene when another scene takes this one's place.</summary>
    public bool SurvivesScenes { get; set; }

    /// <summary>True for the resting original that copies are made of; its components never run.</summary>
    public bool IsTemplate { get; }

    /// <summary>True from the moment of destruction on, although it is removed at the end of the frame.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch, whatever its parents say.</summary>
    public bool IsSwitchedOn => isSwitchedOn;

    /// <summary>True when the object and all its parents are switched on.</summary>
    public bool IsActive { get; private set; }

    public SceneObject? Parent => parent;

    /// <summary>The children that exist, in order.</summary>
    public ChildObjects Children => new(children);

    /// <summary>All children, those that are about to be removed among them; read by index, without garbage.</summary>
    internal List<SceneObject> ChildList => children;

    /// <inheritdoc cref="ChildList"/>
    internal List<Component> ComponentList => components;

    /// <summary>The object's place on a canvas, when it has one.</summary>
    internal Rect? Rect { get; set; }

    public int ChildCount => CountExisting(children, children.Count);

    /// <summary>The object's place among its parent's children; any number beyond them means the last one.</summary>
    public int SiblingIndex
    {
        get => parent is null ? 0 : CountExisting(parent.children, parent.children.IndexOf(this));
        set
        {
            if (parent is null)
                return;
            var siblings = parent.children;
            siblings.Remove(this);
            var index = 0;
            for (var left = value; index < siblings.Count && left > 0; index++)
            {
                if (!siblings[index].IsDestroyed)
                    left--;
            }

            siblings.Insert(index, this);
        }
    }

    /// <summary>Switches the object on or off; its components come to life or rest with it.</summary>
    public void SetActive(bool on)
    {
        if (IsDestroyed || isSwitchedOn == on)
            return;
        isSwitchedOn = on;
        RefreshActivity();
    }

    /// <summary>Moves the object below another one, or to the top of the scene.</summary>
    /// <param name="keepWorldPose">Keeps its place in the world; otherwise its pose counts from the new parent.</param>
    public void SetParent(SceneObject? newParent, bool keepWorldPose = true)
    {
        for (var ancestor = newParent; ancestor is not null; ancestor = ancestor.parent)
        {
            if (ancestor == this)
                throw new ArgumentException($"{this} cannot become a child of its own descendant {newParent}.");
        }

        if (newParent == parent)
            return;
        // It no longer goes with the object that took it along.
        if (IsDestroyed)
            Runtime.Removed(this);
        var pose = WorldPose;
        if (parent is not null)
            parent.children.Remove(this);
        else
            Runtime.Roots.Remove(this);
        parent = newParent;
        if (newParent is not null)
            newParent.children.Add(this);
        else
            Runtime.Roots.Add(this);
        MarkMoved();
        if (keepWorldPose)
            WorldPose = pose;
        Rect?.OnParentChanged(keepWorldPose);
        Snap();
        RefreshActivity();
    }

    /// <summary>The direct child of that name, active or not.</summary>
    public SceneObject? Child(string name)
    {
        foreach (var child in Children)
        {
            if (child.Name == name)
                return child;
        }

        return null;
    }

    /// <summary>The direct child at that place among those that exist.</summary>
    public SceneObject Child(int index) => Children.ElementAt(index);

    /// <summary>This object or the first one below it of that name, active or not.</summary>
    public SceneObject? Find(string name)
    {
        if (Name == name)
            return this;
        foreach (var child in Children)
        {
            if (child.Find(name) is { } found)
                return found;
        }

        return null;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component whose fields are already set.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        components.Add(component);
        component.RefreshLife();
        return component;
    }

    /// <summary>The component that was added first among those of this class, a derived one or an interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found && !component.IsDestroyed)
                return found;
        }

        return null;
    }

    /// <summary>The components of a kind in this object alone, in the order in which they were added.</summary>
    public IEnumerable<T> GetAll<T>() where T : class =>
        components.Where(static c => !c.IsDestroyed).OfType<T>();

    /// <summary>The components of a kind in this object and all below it, in the order of the hierarchy.</summary>
    public IEnumerable<T> GetInChildren<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        GetInChildren(found, withInactive);
        return found;
    }

    /// <summary>The first of them, found without garbage.</summary>
    public T? FirstInChildren<T>() where T : class
    {
        if (!IsActive && !IsTemplate)
            return null;
        if (Get<T>() is { } found)
            return found;
        foreach (var child in Children)
        {
            if (child.FirstInChildren<T>() is { } below)
                return below;
        }

        return null;
    }

    /// <summary>Appends the same to a list of the caller's.</summary>
    public void GetInChildren<T>(List<T> found, bool withInactive = false) where T : class
    {
        if (IsDestroyed || !withInactive && !IsActive && !IsTemplate)
            return;
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsDestroyed)
                found.Add(wanted);
        }

        foreach (var child in children)
            child.GetInChildren(found, withInactive);
    }

    public T? GetInParents<T>() where T : class
    {
        for (var obj = this; obj is not null; obj = obj.parent)
        {
            if (obj.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>
    /// Calls the operation of exactly this name, private ones included, in every component that has one.
    /// </summary>
    public void Send(string operation, object? argument = null)
    {
        var receivers = components;
        for (var i = 0; i < receivers.Count; i++)
        {
            if (!receivers[i].IsDestroyed)
                Operations.Call(receivers[i], operation, argument);
        }
    }

    /// <summary>Removes the object at the end of the frame; every look-up treats it as gone at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        MarkDestroyed();
        Runtime.Removed(this);
    }

    /// <summary>Removes the object once that much game time has passed.</summary>
    public void DestroyAfter(double seconds) => Runtime.RemoveLater(this, seconds);

    /// <summary>Removes the object before this call returns.</summary>
    public void DestroyNow()
    {
        if (!IsDestroyed)
            MarkDestroyed();
        FinishRemoval();
    }

    public override string ToString() => Name.Length > 0 ? $"\"{Name}\" ({Id})" : $"object {Id}";

    internal SceneObject? FindActive(string name)
    {
        if (Name == name)
            return this;
        foreach (var child in Children)
        {
            if (child.IsActive && child.FindActive(name) is { } found)
                return found;
        }

        return null;
    }

    // A new list leaves alone whoever is walking the old one.
    internal void Drop(Component component) => components = [.. components.Where(c => c != component)];

    internal void FinishRemoval()
    {
        // What was hung below a destroyed object later goes with it.
        if (!IsDestroyed)
            MarkDestroyed();

        // The hooks of one child can take away others.
        for (var i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1)
            children[i].FinishRemoval();
        foreach (var component in components)
            component.FinishRemoval();
        components = [];
        if (parent is not null)
            parent.children.Remove(this);
        else
            Runtime.Roots.Remove(this);
        IsActive = false;
    }

    private static int CountExisting(List<SceneObject> objects, int end)
    {
        var count = 0;
        for (var i = 0; i < end; i++)
        {
            if (!objects[i].IsDestroyed)
                count++;
        }

        return count;
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in components)
            component.MarkDestroyed();
        foreach (var child in children)
            child.MarkDestroyed();
    }

    private void RefreshActivity()
    {
        // All objects know their activity before the first component hears of it.
        var changed = Runtime.BorrowList();
        MarkActivity(changed);
        foreach (var obj in changed)
            obj.RefreshLives();
        Runtime.ReturnList(changed);
    }

    private void MarkActivity(List<SceneObject> changed)
    {
        var active = !IsTemplate && !IsDestroyed && isSwitchedOn && (parent is null || parent.IsActive);
        if (active == IsActive)
            return;
        IsActive = active;
        Snap();
        changed.Add(this);
        foreach (var child in children)
            child.MarkActivity(changed);
    }

    private void RefreshLives()
    {
        var affected = components;
        for (var i = 0; i < affected.Count; i++)
        {
            affected[i].RefreshLife();
            if (!IsActive)
                Runtime.Routines.Interrupt(affected[i]);
        }
    }
}
