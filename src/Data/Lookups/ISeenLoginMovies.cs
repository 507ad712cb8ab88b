namespace Tarvo.Model.Master;

/// <summary>Remembers which login movies have played on this device.</summary>
public interface ISeenLoginMovies
{
    bool Contains(string code);
}
