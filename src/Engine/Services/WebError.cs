namespace Engine;

/// <summary>Why a web request brought nothing.</summary>
public enum WebError
{
    None,

    /// <summary>The other side could not be reached or did not answer in time.</summary>
    NoConnection,

    /// <summary>The other side, or the file system, has nothing at that address.</summary>
    NotFound,

    Other,
}
