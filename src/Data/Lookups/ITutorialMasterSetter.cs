namespace Tarvo.Model.Master;

/// <summary>The tutorial, which keeps its master tables itself.</summary>
public interface ITutorialMasterSetter : IMasterModelSetter;
