namespace ClientCore;

public static partial class SystemOnOffManager
{
    /// <summary>The level that opens a feature, or the VIP level that opens a privilege.</summary>
    public sealed class SOnOffInfo : IRecord
    {
        public ESystemOnOffType TypeID;
        public int OpenLevel;

        /// <summary>The same number, where it names a privilege.</summary>
        public EVipPrivilege VipTypeID => (EVipPrivilege)TypeID;

        public void Sync(Wire w)
        {
            w.Enum32(ref TypeID);
            w.Int32(ref OpenLevel);
        }
    }
}
