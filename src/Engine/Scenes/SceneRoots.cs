using System.Collections;

namespace Engine;

/// <summary>The objects without a parent, in the order in which they came.</summary>
public sealed class SceneRoots : IReadOnlyCollection<SceneObject>
{
    private readonly List<SceneObject> objects = [];

    public int Count => objects.Count;

    /// <summary>The first active object of that name, in the order of the hierarchy.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var root in this)
        {
            if (root.IsActive && root.FindActive(name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The components of a kind in all active objects, in the order of the hierarchy.</summary>
    public IEnumerable<T> All<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in this)
            root.GetInChildren(found);
        return found;
    }

    public ChildObjects.Enumerator GetEnumerator() => new(objects);

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Add(SceneObject obj) => objects.Add(obj);

    internal void Remove(SceneObject obj) => objects.Remove(obj);
}
