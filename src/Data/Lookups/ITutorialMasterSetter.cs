namespace Tarvo.Model.Master;

/// <summary>Gives the tutorial its master tables, which it keeps itself.</summary>
public interface ITutorialMasterSetter : IMasterModelSetter;
