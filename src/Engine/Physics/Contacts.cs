/*
 * Compares the trigger overlaps of one Refresh with those of the Refresh before, and tells both
 * objects of a pair whether the other entered, stayed or left. Lists keep the order of telling,
 * sets answer lookups, and both are swapped and reused between rounds. Find completes the new
 * round before anyone is told.
 */
namespace Engine;

/// <summary>Remembers what is inside the triggers, to tell who entered, stayed and left.</summary>
internal sealed class Contacts
{
    private List<(Collider Trigger, Collider Other)> known = [];
    private List<(Collider Trigger, Collider Other)> found = [];
    private HashSet<(Collider, Collider)> knownSet = [];
    private HashSet<(Collider, Collider)> foundSet = [];

    public void Refresh(List<Collider> triggers, List<Collider> solids)
    {
        // Without triggers, contacts from the last round still have to be told that they ended.
        if (triggers.Count + known.Count == 0)
            return;
        (known, found) = (found, known);
        (knownSet, foundSet) = (foundSet, knownSet);
        found.Clear();
        foundSet.Clear();
        Find(triggers, solids);

        foreach (var contact in known)
        {
            if (!foundSet.Contains(contact))
                Tell(contact, ContactKind.Leave);
        }

        foreach (var contact in found)
            Tell(contact, knownSet.Contains(contact) ? ContactKind.Stay : ContactKind.Enter);
    }

    private void Find(List<Collider> triggers, List<Collider> solids)
    {
        if (triggers.Count == 0)
            return;
        // NoteRest compares with its own previous call, so a second call in the same round would
        // make a moved shape seem at rest.
        foreach (var solid in solids)
            solid.NoteRest();
        foreach (var trigger in triggers)
        {
            if (trigger.IsDestroyed)
                continue;
            trigger.NoteRest();
            foreach (var solid in solids)
            {
                // If both shapes stood still, the answer of the last round still holds and the
                // costlier Touches is skipped.
                if (!trigger.IsNear(solid) || solid is GroundCollider || solid.IsDestroyed || solid.Owner == trigger.Owner ||
                    !(trigger.Rests && solid.Rests ? knownSet.Contains((trigger, solid)) : trigger.Touches(solid)))
                    continue;
                found.Add((trigger, solid));
                foundSet.Add((trigger, solid));
            }
        }
    }

    private static void Tell((Collider Trigger, Collider Other) contact, ContactKind kind)
    {
        var (trigger, other) = (contact.Trigger.Object, contact.Other.Object);
        trigger.Tell(kind, other);
        other.Tell(kind, trigger);
    }
}

internal enum ContactKind
{
    Enter,
    Stay,
    Leave,
}
