/*
 * Covers login, choosing or creating a role, being kicked, and an exchange of raw bytes. The
 * public methods check their arguments first and return false without sending when a check fails;
 * otherwise they return what Send gives. Replies are unpacked by the private handlers into events.
 */
namespace ClientCore;

public sealed class C2S_SelectRole : Request
{
    public string Name = "";

    /// <summary>
    /// Uses FixedText, while the role names in S2C_SelectRole use Text32, so the same name has two
    /// different encodings.
    /// </summary>
    public override void Sync(Wire w) => w.FixedText(ref Name);
}

public sealed class C2S_Create : Request
{
    public string RoleName = "";
    public int CardType;

    public override void Sync(Wire w)
    {
        w.FixedText(ref RoleName);
        w.Byte(ref CardType);
    }
}

public sealed class C2S_DataTypeEncodeMsg : Request
{
    public byte[] Data = [];

    /// <summary>
    /// Data.Length is a property and cannot be passed by ref, hence the local. On reading, UInt16
    /// replaces its value with the received count, which Bytes then uses.
    /// </summary>
    public override void Sync(Wire w)
    {
        var count = Data.Length;
        w.UInt16(ref count);
        w.Bytes(ref Data, count);
    }
}

public sealed class S2C_Login : Reply
{
    public LoginResult Result;
    public bool Created;
    public int CurLevel;
    public int FullPatchLevel;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Bool(ref Created);
        w.Byte(ref CurLevel);
        w.Byte(ref FullPatchLevel);
    }
}

public sealed class S2C_SelectRole : Reply
{
    public List<string> RoleList = [];

    public override void Sync(Wire w) =>
        w.List(RoleList, w.Count32(RoleList), (Wire w, ref string name) => w.Text32(ref name));
}

public sealed class S2C_Create : Reply
{
    public int CreateResult;

    public override void Sync(Wire w) => w.Byte(ref CreateResult);
}

public sealed class S2C_Kick : Reply
{
    public KickReason Reason;

    public override void Sync(Wire w) => w.Enum8(ref Reason);
}

public sealed class S2C_DataTypeEncodeMsg : Reply
{
    public byte[] Data = [];

    public override void Sync(Wire w) => w.Bytes(ref Data, w.Count16(Data));
}

public partial class Client
{
    public delegate void PLogin(LoginResult result, bool created, int curLevel, int fullPatchLevel);
    public delegate void PSelectRole(List<string> roleList);
    public delegate void PCreate(int createResult);
    public delegate void PKick(KickReason reason);
    public delegate void PDataTypeEncodeReceived(byte[] data, int length);

    public event PLogin? OnLogin;
    public event PSelectRole? OnSelectRole;
    public event PCreate? OnCreate;
    public event PKick? OnKick;
    public event PDataTypeEncodeReceived? OnDataTypeEncodeReveiced;

    /// <summary>
    /// The &amp;&amp; stops at an empty name, so Send is not reached and the caller gets false.
    /// </summary>
    public bool selectRole(string name) => name != "" && Send(new C2S_SelectRole { Name = name });
    public bool create(string rolename, int cardType) =>
        rolename != "" && Send(new C2S_Create { RoleName = rolename, CardType = cardType });
    /// <summary>
    /// Sends only the first length bytes: with a buffer of 8 and length 3, three bytes go out. The
    /// range makes a new array, so the caller may reuse its buffer. Zero is allowed and gives an
    /// empty body; a negative length or one beyond the buffer returns false, and checking first
    /// keeps the range from throwing.
    /// </summary>
    public bool sendDataTypeEncode(byte[] data, int length) =>
        length >= 0 && length <= data.Length && Send(new C2S_DataTypeEncodeMsg { Data = data[..length] });

    private void onSelectRole(S2C_SelectRole m) => Tell(OnSelectRole, on => on(m.RoleList));
    private void onCreate(S2C_Create m) => Tell(OnCreate, on => on(m.CreateResult));
    private void onKick(S2C_Kick m) => Tell(OnKick, on => on(m.Reason));
    /// <summary>
    /// The length argument is that of the whole array, so subscribers may use all of Data.
    /// </summary>
    private void onDataTypeEncodeReveive(S2C_DataTypeEncodeMsg m) =>
        Tell(OnDataTypeEncodeReveiced, on => on(m.Data, m.Data.Length));
}
