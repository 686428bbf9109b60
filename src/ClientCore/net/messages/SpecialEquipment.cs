/*
 * Asks for the special equipment handbook and delivers the answer as a list. The request has no
 * body; the reply raises its event directly, and does nothing when there is no subscriber.
 */
namespace ClientCore;

public sealed class C2S_GetSpecialEquipmentHandbook : Request;

public sealed class S2C_GetSpecialEquipmentHandbook : Reply
{
    public List<Card.SpecialEquipment> Equipments = [];

    /// <summary>
    /// Count32 is evaluated before List starts, so the number precedes the equipments.
    /// </summary>
    public override void Sync(Wire w) => w.List(Equipments, w.Count32(Equipments));
}

public partial class Client
{
    public delegate void PGetSpecialEquipmentHandbook(List<Card.SpecialEquipment> equipments);

    public event PGetSpecialEquipmentHandbook? OnGetSpecialEquipmentHandbook;

    public bool getSpecialEquipmentHandbook() => Send(new C2S_GetSpecialEquipmentHandbook());

    private void onGetSpecialEquipmentHandbook(S2C_GetSpecialEquipmentHandbook m) =>
        OnGetSpecialEquipmentHandbook?.Invoke(m.Equipments);
}
