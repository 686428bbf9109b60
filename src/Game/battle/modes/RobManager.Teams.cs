using ClientCore;

namespace Game;

// Teams for attacks on mines.
public partial class RobManager
{
    private List<Card> handedOver = [];

    /// <summary>The heroes that the defence begins with.</summary>
    public static List<Card> giveTodungeonArrayList { get => Instance.handedOver; set => Instance.handedOver = value; }
}
