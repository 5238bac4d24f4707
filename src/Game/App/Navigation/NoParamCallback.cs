namespace Game.App;

public delegate void NoParamCallback();
