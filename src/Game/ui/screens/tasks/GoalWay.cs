namespace Game;

/// <summary>Where something is done that a task or an event asks for.</summary>
/// <param name="Window">The window to open; none where <see cref="Prepare"/> does it all.</param>
internal sealed record GoalWay(string? Window = null)
{
    public static readonly GoalWay Skills = new("HeroDetailInfoUI") { With = static () => new ShownHero { enterWithoutSpecifyCard = true, defaultIndexSubSelect = 2 } };
    public static readonly GoalWay Draws = new("CardDrawUI") { IsAlone = true };
    public static readonly GoalWay Plunder = new("HuntingUI") { Gates = [FeatureGate.Hunting] };
    public static readonly GoalWay Expulsion = new("HolloksExpulsionUI") { Gates = [FeatureGate.Expulsion] };
    public static readonly GoalWay DeathMatch = Battle(UGUI_PvPBattleUI.TypeEnter.PvPEnter);
    public static readonly GoalWay Siege = Battle(UGUI_PvPBattleUI.TypeEnter.PvEEnter);

    /// <summary>What players have to have reached, in the order in which they are told.</summary>
    public FeatureGate[] Gates { get; init; } = [];

    /// <summary>Done before the window is asked for.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Done once the window is open.</summary>
    public Action? Then { get; init; }

    /// <summary>What the window is opened with.</summary>
    public Func<WindowArguments>? With { get; init; }

    /// <summary>The window doesn't suffer any other that was opened from the city.</summary>
    public bool IsAlone { get; init; }

    public static GoalWay StageMap(AchieveGuildToDungeon page) => new("DungeonSceneUI")
    {
        Prepare = () => (Global.achieveGuildType, Global.DungeonScenceUIneedResetPage) = (page, true),
    };

    /// <summary>Leads there, and the way back to where the goal is claimed. Whoever may not go yet stays, and is told why.</summary>
    /// <param name="from">The window that asks; it closes once the other is open.</param>
    public void Take(string from)
    {
        if (!Gates.All(static gate => gate.LetPass()) || (Window is not null && !UIManager.Instance.LetPass(Window)))
            return;
        Prepare?.Invoke();
        if (Window is null)
            return;
        UIManager.Instance.OpenAnew(Window, (name, _) => Leave(from, name), With?.Invoke(), from);
    }

    private static GoalWay Battle(UGUI_PvPBattleUI.TypeEnter mode) => new("PvPBattleUI") { With = () => new UGUI_PvPBattleUI.Arguments { mEnterType = mode } };

    private void Leave(string from, string window)
    {
        UIManager.Instance.CloseUI(from);
        if (IsAlone)
            UGUI_MainUI.CloseSubWindows(window);
        Then?.Invoke();
    }
}
