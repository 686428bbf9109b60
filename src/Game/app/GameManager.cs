using Engine;

namespace Game;

/// <summary>What battles use all the time: the screens that show them, effects that are used again, and the hits to verify.</summary>
public sealed partial class GameManager
{
    private readonly Runtime runtime = Runtime.Current;

    public GameManager() => runtime.FrameBegan += EndWhatIsDue;

    public static GameManager Instance => Runtime.Current.Single<GameManager>();

    /// <summary>The battle screen; none while no battle is shown.</summary>
    public IFightUI? mFightUI { get; set; }

    /// <summary>The numbers and life bars over the units; none while no battle is shown.</summary>
    public IFightFontUI? mFightFontUI { get; set; }

    /// <summary>The entrance of bosses; none while no battle is shown.</summary>
    public IBossWarningUI? mFightBossWarningUI { get; set; }

    public keyboardEvent? mKeyBoardEvent { get; set; }

    /// <inheritdoc cref="Battle.Roles"/>
    public List<ActorBase> mRoles => Battle.Current?.Roles ?? [];
}
