namespace Tarvo.Model;

/// <summary>Numbered cutscenes that play over a screen, such as a congratulation. Features add their own.</summary>
public sealed class DirectorModel
{
    public List<ObjectTemplate> DirectionPrefabs { get; } = [];

    public ObjectTemplate? GetDirection(int num) => DirectionPrefabs.ElementAtOrDefault(num);
}
