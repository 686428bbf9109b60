namespace Game;

public partial class UGUI_FightUI
{
    private int waiting;

    /// <summary>
    /// Lets the battle wait for something that is shown, until the last of those who asked for it lets go or their
    /// object goes.
    /// </summary>
    private IDisposable HoldBattle() => Fight?.Dungeon?.Pause(this) ?? new Standstill(this);

    /// <summary>In battles without a script only the units need to be held.</summary>
    private sealed class Standstill : IDisposable
    {
        private readonly UGUI_FightUI screen;
        private bool isOver;

        public Standstill(UGUI_FightUI screen)
        {
            this.screen = screen;
            screen.waiting++;
            Global.OpenAI = false;
        }

        public void Dispose()
        {
            if (isOver)
                return;
            isOver = true;
            // The fight may have ended meanwhile.
            if (--screen.waiting == 0)
                Global.OpenAI = Fight?.TeamFight is not StoredTeamFight { mArenaState: not DungeonState.DS_Start };
        }
    }
}
