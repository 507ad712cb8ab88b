namespace Tarvo.Model;

/// <summary>The models that a limited-time button of the home screen gets. Each kind of button knows which it needs.</summary>
public interface IHomeButtonModels;
