import NetInfo from '@react-native-community/netinfo';

export const isOnline = async () => (await NetInfo.fetch()).isConnected === true;
