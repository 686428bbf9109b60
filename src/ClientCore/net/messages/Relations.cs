/*
 * Receives the server's notice of changed relations and raises an event with their names, invoking
 * it directly; with no subscriber the notice is dropped.
 */
namespace ClientCore;

public sealed class S2C_NotifyRelationChanged : Reply
{
    public List<string> RelationNames = [];

    /// <summary>
    /// The count precedes the names, and each name carries its own length.
    /// </summary>
    public override void Sync(Wire w) =>
        w.List(RelationNames, w.Count8(RelationNames), (Wire w, ref string name) => w.Text32(ref name));
}

public partial class Client
{
    public delegate void PNotifyRelationChanged(List<string> relationNames);

    public event PNotifyRelationChanged? OnNotifyRelationChanged;

    private void onNotifyRelationChanged(S2C_NotifyRelationChanged m) => OnNotifyRelationChanged?.Invoke(m.RelationNames);
}
