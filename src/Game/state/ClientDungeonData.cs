namespace Game;

/// <summary>How far the player is in the campaign.</summary>
public sealed class ClientDungeonData
{
    /// <summary>Asks the server anew.</summary>
    public void UpdateAllInfo()
    {
    }
}
