using ClientCore;

namespace Game;

// Teams for attacks on mines.
public partial class RobManager
{
    private readonly List<Card> handedOver = [];

    /// <summary>An attack was started a moment ago.</summary>
    public static bool needAvoidRobMuchTimes { get => Instance.HasJustStarted; set => Instance.HasJustStarted = value; }

    /// <summary>The heroes that the defence begins with.</summary>
    public static List<Card> giveTodungeonArrayList => Instance.handedOver;

    private bool HasJustStarted { get; set; }
}
