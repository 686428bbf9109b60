namespace Game;

/// <summary>A unit whose shields burst the harder, the more it has stored.</summary>
public interface IStoringCaster
{
    /// <summary>Until when each of the things counts.</summary>
    List<float> mAddTimeList { get; }
}
