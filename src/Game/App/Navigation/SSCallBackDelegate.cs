namespace Game.App;

public delegate void SSCallBackDelegate(SSController ctrl);
