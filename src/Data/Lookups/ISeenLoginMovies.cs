namespace Tarvo.Model.Master;

/// <summary>Remembers on this device which login movies have played.</summary>
public interface ISeenLoginMovies
{
    bool Contains(string code);
}
