namespace Game;

// When the guild's dungeon begins anew, as the server said last.
public partial class UGUI_Guild_MainPage
{
    [Forwarded]
    private sealed class Memory
    {
        public int mDungeonResetHour = 4;
        public int mDungeonResetMin;
    }
}
