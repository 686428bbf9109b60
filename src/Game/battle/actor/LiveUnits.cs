using System.Collections;
using Engine;

namespace Game;

/// <summary>All units whose objects are switched on, but no springs, oldest object first: searches walk this list.</summary>
/// <remarks>Who walks it while units may come or go copies it first, or walks it by index.</remarks>
public sealed class LiveUnits : IReadOnlyList<ActorBase>
{
    private readonly List<ActorBase> units = [];

    public static LiveUnits Current => Runtime.Current.Single<LiveUnits>();

    public int Count => units.Count;

    public ActorBase this[int index] => units[index];

    public List<ActorBase>.Enumerator GetEnumerator() => units.GetEnumerator();

    IEnumerator<ActorBase> IEnumerable<ActorBase>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Add(ActorBase unit)
    {
        var index = units.Count;
        while (index > 0 && units[index - 1].Object.Id > unit.Object.Id)
            index--;
        units.Insert(index, unit);
    }

    internal void Remove(ActorBase unit) => units.Remove(unit);
}
