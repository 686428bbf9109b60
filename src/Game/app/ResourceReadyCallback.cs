using Engine;

namespace Game;

/// <param name="template">None when it could not be loaded.</param>
/// <param name="param">What came with the request.</param>
public delegate void ResourceReadyCallback(string path, string name, SceneObject? template, string param);
