/*
 * Moves one chapter's star and dungeon counts, name and picture over the wire, where the call
 * order in Sync is the format for reading and writing alike.
 */
namespace ClientCore;

/// <summary>One chapter.</summary>
public sealed class DungeonGroup : IRecord
{
    public int ID;
    public int CurStar;
    public int MaxStar;

    /// <summary>How many of its dungeons are open.</summary>
    public int OpenNum;
    public int DungeonNum;
    public string Name = "";
    public string ImgName = "";

    public void Sync(Wire w)
    {
        w.Int32(ref ID);
        w.Byte(ref CurStar);
        w.Byte(ref MaxStar);
        w.Byte(ref OpenNum);
        w.Byte(ref DungeonNum);
        // Both lengths come before both texts, so they wait in locals.
        var name = w.Length8(Name);
        var imgName = w.Length8(ImgName);
        w.Text(ref Name, name);
        w.Text(ref ImgName, imgName);
    }
}
