using System.Collections;

namespace Engine;

/// <summary>
/// The children of an object that exist, in order. They may be moved, removed and added to while they are walked:
/// each that was there and stays is met once.
/// </summary>
public readonly struct ChildObjects : IEnumerable<SceneObject>
{
    private readonly List<SceneObject> objects;

    internal ChildObjects(List<SceneObject> objects) => this.objects = objects;

    public Enumerator GetEnumerator() => new(objects);

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<SceneObject>
    {
        private readonly List<SceneObject> objects;
        private int next;
        private int left;
        private SceneObject? current;

        internal Enumerator(List<SceneObject> objects)
        {
            this.objects = objects;
            left = objects.Count;
        }

        public readonly SceneObject Current => current!;

        readonly object IEnumerator.Current => current!;

        public bool MoveNext()
        {
            // What was met last may have left its place meanwhile, and all behind it with it.
            if (next > 0 && (next > objects.Count || objects[next - 1] != current))
                next = objects.IndexOf(current!) is >= 0 and var place ? place + 1 : next - 1;
            while (next < objects.Count && left-- > 0)
            {
                current = objects[next++];
                if (!current.IsDestroyed)
                    return true;
            }

            return false;
        }

        public void Reset() => throw new NotSupportedException();

        public readonly void Dispose()
        {
        }
    }
}
