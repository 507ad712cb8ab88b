using Mirel.Engine;

namespace Tarvo.View;

/// <summary>What every view is: parts that show and tell, and that know neither models nor the server.</summary>
public abstract class BaseView : Component;
