namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>What an event of the game tells; many events tell nothing.</summary>
    public abstract class EventInfo : IRecord
    {
        public abstract void Sync(Wire w);

        /// <summary>An empty record for this event, or null when it has none.</summary>
        public static EventInfo? For(EventType type) => type switch
        {
            EventType.ET_ReviveTeamCD => new EeventInfo_ReviveTeamCD(),
            EventType.ET_RoundEnd => new EventInfo_RoundEnd(),
            _ => null,
        };
    }
}
