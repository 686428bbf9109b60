/*
 * Passes a contact on to the object's running components in list order, each call going through
 * Runtime.Guard.
 */
namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>Tells all running components of this object about a contact.</summary>
    internal void Tell(ContactKind kind, SceneObject other)
    {
        for (var i = 0; i < components.Count; i++)
        {
            // Checked just before each call, so a component that an earlier callback destroyed or
            // switched off is left out.
            if (!components[i].IsRunning)
                continue;
            Runtime.Guard(kind switch
            {
                ContactKind.Enter => static c => c.Component.OnContactEnter(c.Other),
                ContactKind.Stay => static c => c.Component.OnContactStay(c.Other),
                _ => static c => c.Component.OnContactLeave(c.Other),
            }, (Component: components[i], Other: other));
        }
    }
}
