namespace ClientCore;

public static partial class ActivityDungeon
{
    /// <summary>One kind of event dungeon.</summary>
    public sealed class Info : IRecord
    {
        public int ID;
        public Type Type;

        /// <summary>Whether it can be entered now, or why not.</summary>
        public SysError Open;

        /// <summary>Attempts left today.</summary>
        public int ChallengeNum;
        public int MaxChallengeNum;

        /// <summary>-1 when it is open all day.</summary>
        public int OpenHour = -1;
        public int OpenMinute = -1;
        public int EndHour = -1;
        public int EndMinute = -1;
        public int LevelLimitation;

        /// <summary>Seconds until the next attempt.</summary>
        public int Colddown;

        /// <summary>Days of the week, 0 for Monday.</summary>
        public List<int> OpenDays = [];
        public string Name = "";
        public string Description = "";
        public string Icon = "";
        public List<Dungeon.Loot> Items = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Enum32(ref Type);
            w.Enum8(ref Open);
            w.Int32(ref ChallengeNum);
            w.Int32(ref MaxChallengeNum);
            var openDays = w.Count32(OpenDays);
            SyncTime(w, ref OpenHour, ref OpenMinute);
            SyncTime(w, ref EndHour, ref EndMinute);
            w.Int32(ref LevelLimitation);
            w.Int32(ref Colddown);
            var name = w.Length32(Name);
            var description = w.Length32(Description);
            var icon = w.Length32(Icon);
            var items = w.Count32(Items);
            w.List(OpenDays, openDays, static (w, ref day) => w.Byte(ref day));
            w.Text(ref Name, name);
            w.Text(ref Description, description);
            w.Text(ref Icon, icon);
            w.List(Items, items);
        }

        public override string ToString() => $"{Name} {ChallengeNum}/{MaxChallengeNum}";

        /// <summary>A time of the day travels in minutes after midnight.</summary>
        private static void SyncTime(Wire w, ref int hour, ref int minute)
        {
            var time = hour == -1 ? -1 : hour * 60 + minute;
            w.Int32(ref time);
            (hour, minute) = time == -1 ? (-1, -1) : (time / 60, time % 60);
        }
    }
}
