/*
 * Carries one player's row in a guild battle: numbers for power, points, fights and level, a flag,
 * and two strings whose lengths come before their texts.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>A player of a guild in the battle.</summary>
    public sealed class GuildPlayerBaseInfo : IRecord
    {
        public int Power;
        public int HeadIconID;
        public int Title;
        public int Point;
        public int AttackNum;
        public int WinNum;
        public int Level;
        public int Position;
        public int Combat;
        public bool IsFight;
        public string UUID = "";
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Power);
            w.Int32(ref HeadIconID);
            w.Int32(ref Title);
            w.Int32(ref Point);
            w.Int32(ref AttackNum);
            w.Int32(ref WinNum);
            w.Int32(ref Level);
            // Position and Combat are int fields but go as bytes, unlike the seven numbers before
            // them.
            w.Byte(ref Position);
            w.Byte(ref Combat);
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            // The flag sits between the lengths and the texts, and moving it would change the
            // layout.
            w.BoolNonZero(ref IsFight);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
        }
    }
}
