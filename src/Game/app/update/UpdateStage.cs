namespace Game;

/// <summary>How far an update of the content is.</summary>
public enum UpdateStage
{
    /// <summary>The web interface is asked what changed.</summary>
    Asking,

    /// <summary>What it named is compared with what is there.</summary>
    Checking,

    /// <summary>The player has to allow a download that may cost them money.</summary>
    AskingPlayer,

    Downloading,

    Finished,
}
