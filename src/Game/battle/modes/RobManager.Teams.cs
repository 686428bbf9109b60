using ClientCore;

namespace Game;

// Teams for attacks on mines.
public partial class RobManager
{
    private List<Card> handedOver = [];

    /// <summary>An attack was started a moment ago.</summary>
    public static bool needAvoidRobMuchTimes { get => Instance.HasJustStarted; set => Instance.HasJustStarted = value; }

    /// <summary>The heroes that the defence begins with.</summary>
    public static List<Card> giveTodungeonArrayList { get => Instance.handedOver; set => Instance.handedOver = value; }

    private bool HasJustStarted { get; set; }
}
