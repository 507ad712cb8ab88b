namespace Tarvo.Model;

/// <summary>The models that a button is handed when a table puts it on the home screen. Each kind of button knows which it needs.</summary>
public interface IHomeButtonModels;
