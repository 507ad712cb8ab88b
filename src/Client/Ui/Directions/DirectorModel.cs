namespace Tarvo.Model;

/// <summary>Numbered scenes that play over a screen, such as a congratulation. The features that have some add them.</summary>
public sealed class DirectorModel
{
    public List<ObjectTemplate> DirectionPrefabs { get; } = [];

    public ObjectTemplate? GetDirection(int num) => DirectionPrefabs.ElementAtOrDefault(num);
}
