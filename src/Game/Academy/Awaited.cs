using Encore.Engine;

namespace Encore.Game;

// Names of the narrative until their own files stand: delete a line when its type arrives.
public class NGameManager : Component { public virtual void LoadSceneByID(int id) { } }
public class NActivityData : DataAsset { public int id; public string dataName = ""; }
public class NCharacterActivityData : NActivityData;
public class NActivityController : Component { public NActivityData? data; public virtual void Init() { } }
public class NInteractionController : Component;
public class ZevraFlowchart : Component;
public enum TutorialKeys { None = 0 }
public enum ActivityTag { None = 0 }
