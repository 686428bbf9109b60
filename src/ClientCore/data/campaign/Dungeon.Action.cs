using System.Collections.Frozen;
using System.Diagnostics;

namespace ClientCore;

public partial class Dungeon
{
    /// <summary>One step of a battle's script. Each kind is a class, found by the kind that it names.</summary>
    public abstract class Action(ActionType type) : IRecord
    {
        private static readonly FrozenDictionary<ActionType, System.Type> Kinds = typeof(Dungeon).GetNestedTypes()
            .Where(kind => kind.IsSubclassOf(typeof(Action)))
            .ToFrozenDictionary(kind => Create(kind).Type);

        public ActionType Type => type;

        /// <summary>
        /// A script whose count was handled before and whose units are among these monsters. False when it is cut off
        /// by an action of no known kind: what follows on the wire cannot be read then.
        /// </summary>
        public static bool SyncScript(Wire w, List<Action> script, int count, IReadOnlyDictionary<int, Card> monsters)
        {
            if (!w.Reading)
            {
                w.List(script, count, (w, ref action) => action.Sync(w));
                return true;
            }
            w.Monsters = monsters;
            script.Clear();
            for (var i = 0; i < count; i++)
            {
                ActionType type = default;
                w.Enum8(ref type);
                if (!Kinds.TryGetValue(type, out var kind))
                {
                    Trace.TraceError($"The script ends after {i} of {count} actions: {type} is no action.");
                    return false;
                }
                var action = Create(kind);
                action.SyncFields(w);
                script.Add(action);
            }
            return true;
        }

        public void Sync(Wire w)
        {
            var kind = Type;
            w.Enum8(ref kind);
            if (kind != Type)
                throw new WireException($"{kind} is no {GetType().Name}.");
            SyncFields(w);
        }

        /// <summary>What follows the kind.</summary>
        protected abstract void SyncFields(Wire w);

        private static Action Create(System.Type kind) => (Action)Activator.CreateInstance(kind)!;
    }
}
